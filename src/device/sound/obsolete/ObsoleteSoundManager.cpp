#include "device/sound/obsolete/ObsoleteSoundManager.h"

namespace Tambrel::Obsolete {

void SoundManager::Describe(Engine::Describer<SoundManager>& type) {
    type.Base<SingletonBehaviour>();
    type.Field("soundConfigs", &SoundManager::soundConfigs).Field("soundsLimiter", &SoundManager::soundsLimiter);
    type.Field("silenceNoSoundExceptions", &SoundManager::silenceNoSoundExceptions);
    type.Field("presetSoundConfigs", &SoundManager::presetSoundConfigs);
    type.Field("audioSourceWrapperTemplate", &SoundManager::audioSourceWrapperTemplate);
    type.Field("maxSoundsCount", &SoundManager::maxSoundsCount);
}
ENGINE_REGISTER(SoundManager);
ENGINE_REGISTER(SoundsSettings);

}  // namespace Tambrel::Obsolete
