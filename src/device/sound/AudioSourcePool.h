#pragma once
#include "engine/core/Ref.h"

#include <vector>

namespace Engine {
class SoundSource;
}

namespace Tambrel {

// Sound sources for one sound after the other. They outlast the scenes.
class AudioSourcePool {
public:
    void Prepare(size_t count);

    // One that nobody uses. None once the game closes.
    Engine::Ref<Engine::SoundSource> GetAudioSource();
    void DisposeSource(Engine::SoundSource& source);

private:
    Engine::SoundSource* AddSource();

    std::vector<Engine::Ref<Engine::SoundSource>> sources;  // the free ones are inactive
};

}  // namespace Tambrel
