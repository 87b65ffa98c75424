#include "device/sound/obsolete/SingleSoundObject.h"

#include "device/sound/obsolete/SoundsManager.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/extensions/SceneObjectExtension.h"

using namespace Engine;

namespace Tambrel::Obsolete {

ENGINE_REGISTER(SingleSoundObject);
ENGINE_REGISTER(StreamingSoundObject);

SoundSource& SingleSoundObject::Source() { return SceneObjectExtension::GetRequiredComponent(Owner(), source); }

void SingleSoundObject::ApplySubItem() { Source().clip = SubItem()->clip; }

void SingleSoundObject::ApplyPause() {
    isPaused ? Source().Pause() : Source().Resume();
    isPlaying = Source().IsPlaying();  // or it would pass for finished until the next update
}

void SingleSoundObject::StopSound() {
    if (source) {
        source->Stop();
        source->clip = nullptr;
    }
    SoundObject::StopSound();
}

void SingleSoundObject::OnUpdate() {
    if (source) isPlaying = isDelayed || source->IsPlaying();
    SoundObject::OnUpdate();
}

void StreamingSoundObject::Play(float delay, float fadeIn) {
    waitForLoading = isPaused = true;
    const auto onFinish = [self = Ref<StreamingSoundObject>(this), delay, fadeIn](std::shared_ptr<SoundClip> clip) {
        if (self) self->OnLoaded(std::move(clip), delay, fadeIn);
    };
    const SoundSubItem& wanted = *SubItem();
    wanted.Item->Category->SoundsManager()->StreamingAudioBuffer().LoadClip(wanted.Name(), wanted.clipref.FullPath(),
                                                                            wanted.AndroidIsStreaming, onFinish);
}

void StreamingSoundObject::OnLoaded(std::shared_ptr<SoundClip> clip, float delay, float fadeIn) {
    if (!std::exchange(waitForLoading, false) || isStopped) return;
    if (!clip) {
        CustomDebug::LogWarning("Loaded audio clip is null. Name : " + SubItem()->Name());
        return Stop(0);
    }
    Source().clip = std::move(clip);
    SingleSoundObject::Play(delay, fadeIn);
}

bool StreamingSoundObject::IsFinish() {
    if (!SingleSoundObject::IsFinish()) return false;
    Callback(*this);
    return true;
}

}  // namespace Tambrel::Obsolete
