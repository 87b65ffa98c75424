#include "ui/framework/LoaderScreen.h"

#include "engine/text/Label.h"

using namespace Engine;

namespace Tambrel {

void LoaderScreen::Describe(Describer<LoaderScreen>& type) {
    type.Base<Kit::LoaderScreen>();
    ENGINE_FIELDS(LoaderScreen, errorLabel);
}
ENGINE_REGISTER(LoaderScreen);

void LoaderScreen::ShowError(const std::string& message) {
    errorLabel->SetText(message);
    errorLabel->Owner().SetActive(true);
}

}  // namespace Tambrel
