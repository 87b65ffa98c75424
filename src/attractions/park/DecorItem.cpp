#include "attractions/park/DecorItem.h"

#include "engine/drawing/ParticleSystem.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Kit {

void DecorItem::Describe(Describer<DecorItem>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(DecorItem, root, showVfx);
}
ENGINE_REGISTER(DecorItem);

void DecorItem::Open() {
    root->SetLocalScale(root->LocalScale() * Vector3(1, 0, 1));
    Tweens::Sequence()
        .AppendInterval(0.6f)
        .AppendCallback([this] {
            SetActive(true);
            for (const Ref<ParticleSystem>& effect : showVfx) effect->Play();
        })
        .Append(Tweens::For(root).ScaleTo(Axis::Y, 1, 0.3f))
        .Tagged(this);
}

}  // namespace Kit
