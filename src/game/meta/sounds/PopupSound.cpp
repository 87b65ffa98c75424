/*
 * Plays the opening sound when the popup starts and the closing one when it is destroyed;
 * switching it off in between plays nothing.
 */
#include "game/meta/sounds/PopupSound.h"

#include "game/meta/sounds/AudioKeys.h"
#include "game/services/ServicesHub.h"
#include "game/services/feedback/ISoundsService.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(PopupSound);

void PopupSound::OnStart() { ServicesHub::Instance().Sounds().Play(AudioKeys::Ui::PopupShow); }
void PopupSound::OnDestroy() { ServicesHub::Instance().Sounds().Play(AudioKeys::Ui::PopupHide); }

}  // namespace Tambrel
