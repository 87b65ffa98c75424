#include "device/sound/AudioSourcePool.h"

#include "engine/sound/SoundSource.h"
#include "engine/tweens/Tweens.h"
#include "framework/scheduling/SharedBehaviour.h"

using namespace Engine;

namespace Tambrel {

void AudioSourcePool::Prepare(size_t count) {
    while (sources.size() < count && AddSource()) {
    }
}

SoundSource* AudioSourcePool::AddSource() {
    SharedBehaviour* host = SharedBehaviour::Instance();
    if (!host) return nullptr;
    SceneObject& object = SceneObject::Create("AudioSource", &host->Pose());
    object.SetActive(false);
    return sources.emplace_back(&object.Add<SoundSource>()).Get();
}

Ref<SoundSource> AudioSourcePool::GetAudioSource() {
    const auto free = std::ranges::find_if(
        sources, [](const Ref<SoundSource>& source) { return source && !source->Owner().IsActiveSelf(); });
    SoundSource* source = free != sources.end() ? free->Get() : AddSource();
    if (source) source->Owner().SetActive(true);
    return source;
}

void AudioSourcePool::DisposeSource(SoundSource& source) {
    source.Stop();
    source.clip = nullptr;
    Tweens::Kill(source);  // the next sound has a pitch of its own
    source.Owner().SetActive(false);
}

}  // namespace Tambrel
