#include "engine/sound/Sound.h"

#include "engine/core/Log.h"
#include "engine/loop/Time.h"
#include "engine/sound/SoundSource.h"
#include "engine/sound/SoundStream.h"

#include <AL/al.h>
#include <AL/alc.h>

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <vector>

namespace Engine {

namespace {

constexpr size_t mostVoices = 32;
constexpr double keptSeconds = 10;    // on the device after it was last heard; then it is unpacked anew when needed
constexpr double fadeSeconds = 0.05;  // a sound that is cut off would click
constexpr float loudness = 1.4f;      // the mixer alone leaves much of the loudspeaker's strength unused
int currentRun = 0;                   // of the device

// One clip on the device, in the forms it was needed in.
struct ClipCopies {
    const int run = currentRun;
    ALuint asItIs = 0, mono = 0, backwards = 0;
    double lastHeard = 0;

    ClipCopies() = default;
    ClipCopies(const ClipCopies&) = delete;
    ClipCopies& operator=(const ClipCopies&) = delete;
    ~ClipCopies() {
        if (run != currentRun) return;  // they went with their device
        for (const ALuint buffer : {asItIs, mono, backwards}) {
            if (buffer) alDeleteBuffers(1, &buffer);
        }
    }
};

struct Voice {
    ALuint source = 0;
    Ref<SoundSource> owner;
    ALuint buffer = 0;
    std::shared_ptr<void> copies;         // keeps the buffer while it plays
    std::unique_ptr<SoundStream> stream;  // plays long clips instead of a buffer
    bool comesSoftly = false;             // begins in the middle of a sound
    double fadesUntil = 0;                // when nobody owns it any more
};

struct SoundState {
    ALCdevice* device = nullptr;
    ALCcontext* context = nullptr;
    std::vector<SoundSource*> sources;
    std::vector<Voice> voices;
    std::vector<Ref<SoundClip>> copied;                 // those with copies on the device
    std::vector<std::pair<float, SoundSource*>> heard;  // by volume; kept for its memory
};
SoundState audio;

// The whole clip on the device; 0 while a worker still unpacks it. The device plays forwards only.
ALuint BufferFor(SoundClip& clip, const SoundWay& way) {
    const auto* known = static_cast<const ClipCopies*>(clip.mixerData.get());
    if (!known || known->run != currentRun) {
        clip.mixerData = std::make_shared<ClipCopies>();
        clip.mixerBytes = 0;
        audio.copied.push_back(&clip);
    }
    auto& copies = *static_cast<ClipCopies*>(clip.mixerData.get());
    copies.lastHeard = Time::SinceLaunch();
    const bool asItIs = !way.isBackwards && !way.isMono;
    ALuint& buffer = way.isBackwards ? copies.backwards : way.isMono ? copies.mono : copies.asItIs;
    if (buffer) return buffer;

    const SoundSamples* samples = clip.Samples();
    if (!samples || samples->values.empty()) return 0;
    SoundSamples wanted = asItIs ? *samples : samples->Mono();
    if (way.isBackwards) wanted.TurnAround();
    alGenBuffers(1, &buffer);
    FillBuffer(buffer, wanted);
    clip.mixerBytes += wanted.values.size() * sizeof(int16_t);
    clip.LetGoOfSamples();
    return buffer;
}

void ForgetUnheard() {
    std::erase_if(audio.copied, [](const Ref<SoundClip>& handle) {
        SoundClip* clip = handle.Get();
        if (!clip) return true;
        const auto& copies = *static_cast<const ClipCopies*>(clip->mixerData.get());
        if (Time::SinceLaunch() - copies.lastHeard < keptSeconds) return false;
        clip->mixerData = nullptr;  // one that still rings out keeps its buffer
        clip->mixerBytes = 0;
        clip->LetGoOfSamples();
        return true;
    });
}

bool IsSounding(const Voice& voice) {
    ALint now = AL_STOPPED;
    alGetSourcei(voice.source, AL_SOURCE_STATE, &now);
    return now == AL_PLAYING;
}

void Silence(Voice& voice) {
    voice.stream = nullptr;
    alSourceStop(voice.source);
    alSourcei(voice.source, AL_BUFFER, 0);
    voice.owner = nullptr;
    voice.buffer = 0;
    voice.copies = nullptr;
    voice.fadesUntil = 0;
}

// The device glides from one strength to the next, if it has a moment for that.
void FadeAway(Voice& voice) {
    alSourcef(voice.source, AL_GAIN, 0);
    voice.owner = nullptr;
    voice.fadesUntil = Time::SinceLaunch() + fadeSeconds;
}

Voice* VoiceFor(SoundSource& source) {
    for (Voice& voice : audio.voices) {
        if (voice.owner == &source) return &voice;
    }
    for (Voice& voice : audio.voices) {
        if (!voice.owner.IsSet() && !IsSounding(voice)) return &voice;
    }
    Voice added;
    if (audio.voices.size() < mostVoices) alGenSources(1, &added.source);
    if (added.source && alGetError() == AL_NO_ERROR) {
        // Distance and direction are worked out here, so that they are the same without a device.
        alSourcei(added.source, AL_SOURCE_RELATIVE, AL_TRUE);
        alSourcef(added.source, AL_ROLLOFF_FACTOR, 0);
        return &audio.voices.emplace_back(std::move(added));
    }
    // One that is only ringing out gives way.
    const auto free = std::ranges::find_if(audio.voices, [](const Voice& voice) { return !voice.owner.IsSet(); });
    return free == audio.voices.end() ? nullptr : &*free;
}

// Plays the clip from this many seconds on, from its buffer or else piece by piece.
void Begin(Voice& voice, const std::shared_ptr<SoundClip>& clip, const SoundWay& way, ALuint buffer, float played) {
    if (!buffer) {
        voice.stream = std::make_unique<SoundStream>(voice.source, clip, way, played);
        return;
    }
    voice.buffer = buffer;
    voice.copies = clip->mixerData;
    const float offset = way.isBackwards ? clip->Length() - played : played;
    alSourcei(voice.source, AL_BUFFER, static_cast<ALint>(buffer));
    alSourcef(voice.source, AL_SEC_OFFSET, std::clamp(offset, 0.0f, clip->Length() * 0.9999f));
    alSourcePlay(voice.source);
}

}  // namespace

void Sound::Start(const RuntimeSettings& settings) {
    if (!settings.hasSound) return;
    // Settings for the sound library, unless the player has named his own.
    setenv("ALSOFT_CONF", (settings.contentFolder + "/alsoft.conf").c_str(), 0);
    audio.device = alcOpenDevice(nullptr);
    if (audio.device) audio.context = alcCreateContext(audio.device, nullptr);
    if (audio.context && alcMakeContextCurrent(audio.context)) return Hush(false);
    Log::Warning("There is no loudspeaker: the game plays on without sound.");
    Stop();
}

void Sound::Stop() {
    for (Voice& voice : audio.voices) {
        Silence(voice);
        alDeleteSources(1, &voice.source);
    }
    if (audio.context) {
        alcMakeContextCurrent(nullptr);
        alcDestroyContext(audio.context);
    }
    if (audio.device) alcCloseDevice(audio.device);
    audio = {};
    ++currentRun;
}

void Sound::Add(SoundSource& source) { audio.sources.push_back(&source); }
void Sound::Remove(SoundSource& source) { std::erase(audio.sources, &source); }
bool Sound::HasDevice() { return audio.context != nullptr; }

void Sound::Hush(bool hush) {
    if (HasDevice()) alListenerf(AL_GAIN, hush ? 0 : loudness);
}

void Sound::Step() {
    for (SoundSource* source : audio.sources) source->Advance(Time::UnscaledDelta());
    if (HasDevice()) Mix();
}

// Those that the listener hears now; when there is too much to hear, the most important and then the loudest.
void Sound::ChooseHeard() {
    audio.heard.clear();
    for (SoundSource* source : audio.sources) {
        if (!source->IsPlaying() || !source->clip || source->heardPitch == 0) continue;
        if (const float volume = source->HeardVolume(); volume > 0.0005f) audio.heard.emplace_back(volume, source);
    }
    if (audio.heard.size() <= mostVoices) return;
    std::ranges::sort(audio.heard, [](const auto& a, const auto& b) {
        return std::pair(a.second->priority, -a.first) < std::pair(b.second->priority, -b.first);
    });
    audio.heard.resize(mostVoices);
}

void Sound::ReleaseUnheard() {
    for (Voice& voice : audio.voices) {
        if (voice.fadesUntil && Time::SinceLaunch() > voice.fadesUntil) Silence(voice);
        if (!voice.owner.IsSet()) continue;
        SoundSource* owner = voice.owner.Get();
        const bool isHeard =
            std::ranges::any_of(audio.heard, [owner](const auto& entry) { return entry.second == owner; });
        if (isHeard) continue;
        // One that has come to its end may ring out: the device lags a little behind.
        const bool hasEnded = owner && owner->state == SoundSource::State::Stopped && owner->hasEnded;
        if (hasEnded) voice.owner = nullptr;
        else FadeAway(voice);
    }
}

void Sound::Hear(SoundSource& source, float volume) {
    const std::shared_ptr<SoundClip>& clip = source.clip;
    const bool hasDirection = source.spatialBlend > 0 || source.pan != 0;
    const SoundWay way{source.heardPitch<0, clip->Channels()> 2 || (clip->Channels() == 2 && hasDirection),
                       source.loop};
    const ALuint buffer = clip->PlaysInPieces() ? 0 : BufferFor(*clip, way);
    if (!buffer && !clip->PlaysInPieces()) return;
    Voice* voice = VoiceFor(source);
    if (!voice) return;

    const bool isSame = voice->owner == &source && voice->buffer == buffer &&
                        (buffer || (voice->stream && voice->stream->Plays(*clip, way)));
    const bool goesOn = isSame && !source.wasMoved;
    // A sound that has only just begun is heard from its very start.
    const bool hasJustBegun = source.wasMoved && std::abs(source.Position() - source.startPosition) < 0.1f;
    const float played = hasJustBegun ? source.startPosition : source.Position();
    if (!goesOn) {
        Silence(*voice);
        voice->owner = &source;
        voice->comesSoftly = played > fadeSeconds && !way.isBackwards;
        source.wasMoved = false;
    } else if (IsSounding(*voice)) {
        voice->comesSoftly = false;
    }

    const Vector3 from = source.HeardFrom();
    alSourcef(voice->source, AL_GAIN, voice->comesSoftly ? 0 : volume);
    alSourcef(voice->source, AL_PITCH, std::abs(source.heardPitch));
    alSource3f(voice->source, AL_POSITION, from.x, from.y, -from.z);  // the device's world is right-handed
    alSourcei(voice->source, AL_LOOPING, buffer && source.loop);
    if (!goesOn) Begin(*voice, clip, way, buffer, played);
}

void Sound::Mix() {
    ChooseHeard();
    ReleaseUnheard();
    for (const auto& [volume, source] : audio.heard) Hear(*source, volume);
    for (Voice& voice : audio.voices) {
        if (!voice.stream) continue;
        voice.stream->Step();
        if (!voice.owner.IsSet() && !IsSounding(voice)) Silence(voice);
    }
    ForgetUnheard();
}

}  // namespace Engine
