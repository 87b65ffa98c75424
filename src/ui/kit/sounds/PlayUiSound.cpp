#include "ui/kit/sounds/PlayUiSound.h"

#include "device/sound/ISoundManager.h"
#include "framework/services/Services.h"
#include "framework/state/IStatisticsManager.h"

using namespace Engine;
using namespace Tambrel;

namespace Kit {

void PlayUiSound(const std::string& customSoundKey, const std::string& sound, const std::shared_ptr<SoundClip>& clip,
                 HapticKind vibration) {
    auto* sounds = Services::GetService<ISoundManager>();
    if (!sounds) return;
    if (!customSoundKey.empty()) sounds->Play(customSoundKey);
    else if (clip) sounds->AddSoundAndPlay(sound, clip);
    else sounds->Play(sound);

    const IStatisticsManager* player = Services::StatisticsManager();
    if (player && player->IsVibrationEnabled()) Haptics::Play(vibration);
}

}  // namespace Kit
