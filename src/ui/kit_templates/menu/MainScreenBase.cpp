/*
 * Registers the main screen's base class and describes its play button.
 */
#include "ui/kit_templates/menu/MainScreenBase.h"

using namespace Engine;

namespace Kit {

void MainScreenBase::Describe(Describer<MainScreenBase>& type) {
    type.Base<UiScreen>();
    ENGINE_FIELDS(MainScreenBase, playButton);
}
ENGINE_REGISTER(MainScreenBase);

}  // namespace Kit
