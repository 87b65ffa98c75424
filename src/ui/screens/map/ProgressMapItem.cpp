#include "ui/screens/map/ProgressMapItem.h"

#include "engine/canvas/Image.h"
#include "engine/scene/SceneObject.h"
#include "engine/text/Label.h"
#include "ui/kit/widgets/MapAnimations.h"

using namespace Engine;

namespace Tambrel {

void ProgressMapItem::Describe(Describer<ProgressMapItem>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ProgressMapItem, iconImage, levelLabel);
}
ENGINE_REGISTER(ProgressMapItem);

void ProgressMapItem::Initialize(int level, std::shared_ptr<Picture> icon, float delay) {
    if (iconImage) iconImage->SetSprite(std::move(icon));
    if (levelLabel) levelLabel->SetText(std::to_string(level));
    Kit::PopInMapMarker(Owner(), delay);
}

}  // namespace Tambrel
