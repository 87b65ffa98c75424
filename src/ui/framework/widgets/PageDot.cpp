#include "ui/framework/widgets/PageDot.h"

#include "engine/canvas/Image.h"
#include "engine/drawing/Picture.h"

using namespace Engine;

namespace Tambrel {

void PageDot::Describe(Describer<PageDot>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(PageDot, icon, activeStateIcon, inactiveStateIcon);
}
ENGINE_REGISTER(PageDot);

void PageDot::SetState(PageDotState newState) {
    state = newState;
    icon->SetSprite(state == PageDotState::Active ? activeStateIcon : inactiveStateIcon);
}

}  // namespace Tambrel
