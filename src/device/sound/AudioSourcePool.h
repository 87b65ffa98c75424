#pragma once
#include "engine/core/Ref.h"

#include <memory>
#include <vector>

namespace Engine {
class SoundSource;
class Template;
}  // namespace Engine

namespace Tambrel {

class IAudioSourceWrapper;

// Sound sources for one sound after the other. They outlast the scenes.
class AudioSourcePool {
public:
    // The template has a SoundSource at its root.
    AudioSourcePool(std::shared_ptr<Engine::Template> sourceTemplate, size_t startPoolSize);

    // One that nobody uses. None once the game closes.
    Engine::Ref<Engine::SoundSource> GetAudioSource();
    void DisposeSource(IAudioSourceWrapper& sound);

private:
    Engine::SoundSource* AddSource();

    std::shared_ptr<Engine::Template> sourceTemplate;
    std::vector<Engine::Ref<Engine::SoundSource>> sources;  // the free ones are inactive
};

}  // namespace Tambrel
