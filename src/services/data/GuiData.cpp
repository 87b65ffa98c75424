/*
 * Describes the two animator controllers for buttons and switches an animator between them,
 * keeping no record of which one is in use.
 */
#include "services/data/GuiData.h"

#include "engine/animation/Animator.h"

using namespace Engine;

namespace Tambrel {

void GuiData::Describe(Describer<GuiData>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(GuiData, buttonStaticController, buttonBounceController);
}
ENGINE_REGISTER(GuiData);

void GuiData::SetButtonBounceActive(Animator& animator, bool isActive) const {
    animator.SetController(isActive ? buttonBounceController : buttonStaticController);
}

}  // namespace Tambrel
