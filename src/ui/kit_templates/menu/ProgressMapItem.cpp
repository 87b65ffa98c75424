/*
 * Gives a level's marker its icon and pops it in after a delay. Without an image in the template
 * the icon is dropped, but the animation still plays on the marker's own object.
 */
#include "ui/kit_templates/menu/ProgressMapItem.h"

#include "engine/canvas/Image.h"
#include "ui/kit/widgets/MapAnimations.h"

using namespace Engine;

namespace Kit {

void ProgressMapItem::Describe(Describer<ProgressMapItem>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ProgressMapItem, iconImage);
}
ENGINE_REGISTER(ProgressMapItem);

void ProgressMapItem::Initialize(std::shared_ptr<Picture> icon, float animationDelay) {
    if (iconImage) iconImage->SetSprite(std::move(icon));
    PlayAppearAnimation(animationDelay);
}

Sequence ProgressMapItem::PlayAppearAnimation(float delay) { return PopInMapMarker(Owner(), delay); }

}  // namespace Kit
