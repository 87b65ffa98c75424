/*
 * Builds the shorthands of the interface out of its virtual methods, so an implementation needn't
 * write them again. A bare clip is wrapped in a new SoundConfig with default values and then goes
 * the way of any other config. The methods that add and play go by the key, so what sounds is what
 * the key stands for, which may not be what was passed in.
 */
#include "device/sound/ISoundManager.h"

#include "device/sound/SoundConfig.h"
#include "engine/scene/SceneObject.h"
#include "framework/scheduling/SharedBehaviour.h"

using namespace Engine;

namespace Tambrel {

ISoundManager::Handle ISoundManager::Play(std::shared_ptr<SoundClip> soundClip, const Vector3& position,
                                          OnFinished onFinished) {
    return Play(std::make_shared<SoundConfig>(std::move(soundClip)), position, std::move(onFinished));
}

ISoundManager::Handle ISoundManager::PlayWithFade(std::shared_ptr<SoundClip> soundClip, float volume, float seconds,
                                                  OnFinished onFinished) {
    return PlayWithFade(std::make_shared<SoundConfig>(std::move(soundClip)), volume, seconds, std::move(onFinished));
}

void ISoundManager::SetMuted(Handle sound, bool isMuted, const std::string& reason) {
    if (isMuted) Mute(sound, reason);
    else Unmute(sound, reason);
}

void ISoundManager::SetMutedAll(bool isMuted, const std::string& reason) {
    if (isMuted) MuteAll(reason);
    else UnmuteAll(reason);
}

void ISoundManager::AddSound(const std::string& key, std::shared_ptr<SoundClip> soundClip, std::optional<int> limiter,
                             bool replaceIfExists) {
    const auto config = std::make_shared<SoundConfig>(std::move(soundClip));
    // Without a limiter this is -1, any number at once; 3 would let three with this key sound
    // together.
    config->SetSoundLimit(limiter.value_or(-1));
    AddSound(key, config, replaceIfExists);
}

static Vector3 PositionOfSoundHost() {
    // Only asks for the host and copes with none: the sound then starts at the origin.
    const SharedBehaviour* host = SharedBehaviour::InstanceIfExist();
    return host ? host->Pose().Position() : Vector3(0);
}

ISoundManager::Handle ISoundManager::AddSoundAndPlay(const std::string& key, std::shared_ptr<SoundClip> soundClip,
                                                     OnFinished onFinished) {
    // A known key keeps its sound, and the clip passed in is then ignored.
    if (!ContainsSound(key)) AddSound(key, std::move(soundClip));
    return Play(key, PositionOfSoundHost(), std::move(onFinished));
}

ISoundManager::Handle ISoundManager::AddSoundAndPlay(const std::string& key, std::shared_ptr<ISoundConfig> config,
                                                     OnFinished onFinished) {
    // Needs no check: without replaceIfExists a known key stays as it is, and Play takes the
    // earlier config.
    AddSound(key, std::move(config));
    return Play(key, PositionOfSoundHost(), std::move(onFinished));
}

}  // namespace Tambrel
