#include "ui/framework/buttons/ButtonVibration.h"

#include "engine/canvas/Button.h"
#include "engine/scene/SceneObject.h"
#include "services/ServicesHub.h"
#include "services/feedback/VibrationService.h"

using namespace Engine;

namespace Tambrel {

void ButtonVibration::Describe(Describer<ButtonVibration>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ButtonVibration, hapticType);
}
ENGINE_REGISTER(ButtonVibration);

void ButtonVibration::OnWake() {
    vibrations = &ServicesHub::Instance().VibrationService();
    // For as long as it lives: a screen may hear of the click first, and switch the button off.
    if (auto* button = GetBelow<Button>(true)) {
        click = button->Clicked.Subscribe({this, &ButtonVibration::Button_OnClick});
    }
}

void ButtonVibration::Button_OnClick() { vibrations->PlayVibration(hapticType); }

}  // namespace Tambrel
