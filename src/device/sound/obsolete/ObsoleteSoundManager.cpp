#include "device/sound/obsolete/ObsoleteSoundManager.h"

namespace Tambrel::Obsolete {

void SoundManager::Describe(Engine::Describer<SoundManager>& type) {
    type.Base<SingletonBehaviour>();
    ENGINE_FIELDS(SoundManager, soundConfigs, soundsLimiter, silenceNoSoundExceptions, presetSoundConfigs,
                  audioSourceWrapperTemplate, maxSoundsCount);
}
ENGINE_REGISTER(SoundManager);
ENGINE_REGISTER(SoundsSettings);

}  // namespace Tambrel::Obsolete
