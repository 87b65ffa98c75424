#include "ui/screens/shop/ShopTabButtonHandler.h"

#include "engine/canvas/Button.h"
#include "engine/canvas/Image.h"
#include "engine/drawing/Picture.h"

using namespace Engine;

namespace Tambrel {

void ShopTabButtonHandler::ShopTabButtonSettings::Describe(Describer<ShopTabButtonSettings>& type) {
    ENGINE_FIELDS(ShopTabButtonSettings, background, icon);
}

void ShopTabButtonHandler::Describe(Describer<ShopTabButtonHandler>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ShopTabButtonHandler, button, background, icon, newAvailableIcon, activeStateSettings,
                  inactiveStateSettings);
}
ENGINE_REGISTER(ShopTabButtonHandler);

void ShopTabButtonHandler::SetState(ShopTabButtonState newState) {
    state = newState;
    const ShopTabButtonSettings& look =
        state == ShopTabButtonState::Active ? activeStateSettings : inactiveStateSettings;
    background->SetSprite(look.background);
    background->SetEnabled(look.background != nullptr);
    icon->SetSprite(look.icon);
}

void ShopTabButtonHandler::UpdateContent(bool isNewItemAvailable) { newAvailableIcon->SetActive(isNewItemAvailable); }

}  // namespace Tambrel
