#include "game/sounds/PopupSound.h"

#include "game/sounds/AudioKeys.h"
#include "services/ServicesHub.h"
#include "services/feedback/ISoundsService.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(PopupSound);

void PopupSound::OnStart() { ServicesHub::Instance().Sounds().Play(AudioKeys::Ui::PopupShow); }
void PopupSound::OnDestroy() { ServicesHub::Instance().Sounds().Play(AudioKeys::Ui::PopupHide); }

}  // namespace Tambrel
