/*
 * Shows the first keysCount keys of the row and hides the others; a count above the row's length
 * shows them all.
 */
#include "ui/kit_templates/menu/MainMenuKeys.h"

using namespace Engine;

namespace Kit {

void MainMenuKeys::Describe(Describer<MainMenuKeys>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(MainMenuKeys, keys);
}
ENGINE_REGISTER(MainMenuKeys);

void MainMenuKeys::Initialize(int keysCount) {
    for (int i = 0; i < std::ssize(keys); ++i) keys[i]->SetActive(i < keysCount);
}

}  // namespace Kit
