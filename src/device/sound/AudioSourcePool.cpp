/*
 * Lends out sound sources copied from a template and reuses them, with the active flag of the
 * scene object telling lent from free. GetAudioSource takes the first inactive source or adds one,
 * so the pool grows with demand, and DisposeSource switches a source off again for the next user.
 */
#include "device/sound/AudioSourcePool.h"

#include "device/sound/IAudioSourceWrapper.h"
#include "engine/resources/Template.h"
#include "engine/scene/Need.h"
#include "engine/scene/TreeCopy.h"
#include "engine/sound/SoundSource.h"
#include "framework/scheduling/SharedBehaviour.h"

using namespace Engine;

namespace Tambrel {

AudioSourcePool::AudioSourcePool(std::shared_ptr<Template> sourceTemplate, size_t startPoolSize)
    : sourceTemplate(std::move(sourceTemplate)) {
    // The parameter of the same name has been moved from, hence the explicit member.
    if (!this->sourceTemplate) throw InvalidOperation("The audio source wrapper template cannot be null.");
    Need<SoundSource>(this->sourceTemplate->Root());
    // Ends early when AddSource has no host to attach to; otherwise the loop would never finish.
    while (sources.size() < startPoolSize && AddSource()) {
    }
}

SoundSource* AudioSourcePool::AddSource() {
    SharedBehaviour* host = SharedBehaviour::Instance();
    if (!host) return nullptr;
    SceneObject& object = Instantiate(sourceTemplate->Root(), &host->Pose());
    object.SetActive(false);
    return sources.emplace_back(object.Get<SoundSource>()).Get();
}

Ref<SoundSource> AudioSourcePool::GetAudioSource() {
    const auto free = std::ranges::find_if(
        sources, [](const Ref<SoundSource>& source) { return source && !source->Owner().IsActiveSelf(); });
    SoundSource* source = free != sources.end() ? free->Get() : AddSource();
    if (source) source->Owner().SetActive(true);
    return source;
}

void AudioSourcePool::DisposeSource(IAudioSourceWrapper& sound) {
    sound.ResetValues();
    sound.SetObjectState(false);
}

}  // namespace Tambrel
