#pragma once
#include "engine/core/Ref.h"

namespace Engine {
class SoundSource;
}

namespace Tambrel {

// One sound in play. Whoever started it keeps a Ref<IAudioSourceWrapper>, which reads as none once the sound is over,
// however it ended.
class IAudioSourceWrapper {
public:
    virtual ~IAudioSourceWrapper() = default;

    // What plays it, for those who bend its pitch or ask how far it is. It plays other sounds later.
    virtual Engine::Ref<Engine::SoundSource> Source() const = 0;
};

}  // namespace Tambrel
