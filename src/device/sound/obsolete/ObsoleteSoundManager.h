#pragma once
#include "device/sound/SoundConfig.h"
#include "device/sound/SoundConfigsHolder.h"
#include "engine/core/Dictionary.h"
#include "engine/resources/Template.h"
#include "framework/singletons/SingletonBehaviour.h"

namespace Tambrel::Obsolete {

// What older scenes hold in place of the sound manager. It keeps their values readable, and plays nothing.
class SoundManager final : public SingletonBehaviour<SoundManager> {
public:
    using Configs = Engine::Dictionary<std::string, std::shared_ptr<SoundConfig>>;

    static void Describe(Engine::Describer<SoundManager>& type);

    const Configs& SoundConfigs() const { return soundConfigs; }
    const Engine::Dictionary<std::string, int>& SoundLimiter() const { return soundsLimiter; }
    const std::shared_ptr<SoundConfigsHolder>& PresetSoundConfigs() const { return presetSoundConfigs; }

private:
    Configs soundConfigs;
    Engine::Dictionary<std::string, int> soundsLimiter;
    bool silenceNoSoundExceptions = false;
    std::shared_ptr<SoundConfigsHolder> presetSoundConfigs;
    std::shared_ptr<Engine::Template> audioSourceWrapperTemplate;
    int maxSoundsCount = 10;
};

// Older scenes hold this too; it does nothing.
class SoundsSettings final : public Engine::Component {
public:
    static void Describe(Engine::Describer<SoundsSettings>& type) { type.Base<Component>(); }
};

}  // namespace Tambrel::Obsolete
