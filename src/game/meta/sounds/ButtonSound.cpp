/*
 * Plays the click sound when the button on the same object is clicked. The subscription made in
 * OnEnable is ended in OnDisable, so a disabled component stays silent.
 */
#include "game/meta/sounds/ButtonSound.h"

#include "engine/canvas/Button.h"
#include "engine/scene/SceneObject.h"
#include "game/meta/sounds/AudioKeys.h"
#include "game/services/ServicesHub.h"
#include "game/services/feedback/ISoundsService.h"

using namespace Engine;

namespace Tambrel {

void ButtonSound::Describe(Describer<ButtonSound>& type) {
    type.Base<Component>();
    type.Field("clickType", &ButtonSound::clickType);
}
ENGINE_REGISTER(ButtonSound);

void ButtonSound::OnEnable() {
    auto* button = Get<Button>();
    // None mutes the button on purpose; without a Button there is nothing to listen to.
    if (!button || clickType == SoundButtonClickType::None) return;
    clicked = button->Clicked.Subscribe([] { ServicesHub::Instance().Sounds().Play(AudioKeys::Ui::ButtonClick); });
}

}  // namespace Tambrel
