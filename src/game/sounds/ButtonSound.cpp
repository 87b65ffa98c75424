#include "game/sounds/ButtonSound.h"

#include "engine/canvas/Button.h"
#include "engine/scene/SceneObject.h"
#include "game/sounds/AudioKeys.h"
#include "services/ServicesHub.h"
#include "services/feedback/ISoundsService.h"
#include "services/feedback/VibrationService.h"

using namespace Engine;

namespace Tambrel {

void ButtonSound::Describe(Describer<ButtonSound>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ButtonSound, clickType, haptic);
}
ENGINE_REGISTER(ButtonSound);

// For as long as it lives: a screen may hear of the click first, and switch the button off.
void ButtonSound::OnWake() {
    if (auto* button = Get<Button>()) clicked = button->Clicked.Subscribe([this] { OnClick(); });
}

void ButtonSound::OnClick() const {
    ServicesHub& hub = ServicesHub::Instance();
    if (clickType != SoundButtonClickType::None) hub.Sounds().Play(AudioKeys::Ui::ButtonClick);
    if (haptic != HapticKind::None) hub.VibrationService().PlayVibration(haptic);
}

}  // namespace Tambrel
