#include "ui/screens/map/ProgressMapItem.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/Label.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Tambrel {

void ProgressMapItem::Describe(Describer<ProgressMapItem>& type) {
    type.Base<Component>();
    type.Field("iconImage", &ProgressMapItem::iconImage);
    type.Field("levelLabel", &ProgressMapItem::levelLabel);
}
ENGINE_REGISTER(ProgressMapItem);

void ProgressMapItem::Initialize(int level, std::shared_ptr<Picture> icon, float delay) {
    if (iconImage) iconImage->SetSprite(std::move(icon));
    if (levelLabel) levelLabel->SetText(std::to_string(level));

    auto* group = Get<CanvasGroup>();
    group->alpha = 0;
    Pose().SetLocalScale({Pose().LocalScale().x, 0.8f, 1});
    Tweens::Sequence()
        .AppendInterval(delay)
        .Append(Tweens::For(Pose()).ScaleTo(Axis::Y, 1.2f, 0.05f))
        .Join(Tweens::For(group).FadeTo(1, 0.05f))
        .Append(Tweens::For(Pose()).ScaleTo(Axis::Y, 1, 0.025f))
        .Tagged(Pose());
}

}  // namespace Tambrel
