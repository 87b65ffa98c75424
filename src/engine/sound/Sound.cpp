#include "engine/sound/Sound.h"

#include "engine/core/Log.h"
#include "engine/loop/Time.h"
#include "engine/sound/SoundSource.h"

#include <AL/al.h>
#include <AL/alc.h>

#include <algorithm>
#include <cmath>
#include <vector>

namespace Engine {

namespace {

constexpr size_t mostVoices = 32;
int currentRun = 0;  // of the device

// One clip on the device, in the forms it was needed in.
struct ClipCopies {
    const int run = currentRun;
    ALuint asItIs = 0, mono = 0, backwards = 0;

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
    std::shared_ptr<void> copies;  // keeps the buffer while it plays
};

struct State {
    ALCdevice* device = nullptr;
    ALCcontext* context = nullptr;
    float volume = 1;
    bool isHushed = false;
    std::vector<SoundSource*> sources;
    std::vector<Voice> voices;
    std::vector<std::pair<float, SoundSource*>> heard;  // by volume; kept for its memory
};
State state;

ALuint MakeBuffer(const std::vector<int16_t>& values, int channels, int frequency) {
    ALuint buffer = 0;
    alGenBuffers(1, &buffer);
    alBufferData(buffer, channels == 2 ? AL_FORMAT_STEREO16 : AL_FORMAT_MONO16, values.data(),
                 static_cast<ALsizei>(values.size() * sizeof(int16_t)), frequency);
    return buffer;
}

std::vector<int16_t> ToMono(const SoundSamples& samples) {
    const size_t channels = static_cast<size_t>(samples.channels);
    std::vector<int16_t> mono(samples.values.size() / channels);
    for (size_t i = 0; i < mono.size(); ++i) {
        int sum = 0;
        for (size_t channel = 0; channel < channels; ++channel) sum += samples.values[i * channels + channel];
        mono[i] = static_cast<int16_t>(sum / samples.channels);
    }
    return mono;
}

// Only sounds of one channel can come from a direction, and the device plays forwards only.
ALuint BufferFor(SoundClip& clip, const SoundSamples& samples, bool hasDirection, bool backwards) {
    const auto* known = static_cast<const ClipCopies*>(clip.mixerData.get());
    if (!known || known->run != currentRun) clip.mixerData = std::make_shared<ClipCopies>();
    auto& copies = *static_cast<ClipCopies*>(clip.mixerData.get());
    if (backwards) {
        if (!copies.backwards) {
            std::vector<int16_t> turned = ToMono(samples);
            std::ranges::reverse(turned);
            copies.backwards = MakeBuffer(turned, 1, samples.frequency);
        }
        return copies.backwards;
    }
    if (samples.channels > 2 || (samples.channels == 2 && hasDirection)) {
        if (!copies.mono) copies.mono = MakeBuffer(ToMono(samples), 1, samples.frequency);
        return copies.mono;
    }
    if (!copies.asItIs) copies.asItIs = MakeBuffer(samples.values, samples.channels, samples.frequency);
    return copies.asItIs;
}

bool IsSounding(const Voice& voice) {
    ALint now = AL_STOPPED;
    alGetSourcei(voice.source, AL_SOURCE_STATE, &now);
    return now == AL_PLAYING;
}

void Silence(Voice& voice) {
    alSourceStop(voice.source);
    alSourcei(voice.source, AL_BUFFER, 0);
    voice.owner = nullptr;
    voice.buffer = 0;
    voice.copies = nullptr;
}

Voice* VoiceFor(SoundSource& source) {
    for (Voice& voice : state.voices) {
        if (voice.owner == &source) return &voice;
    }
    for (Voice& voice : state.voices) {
        if (!voice.owner.IsSet() && !IsSounding(voice)) return &voice;
    }
    Voice added;
    if (state.voices.size() < mostVoices) alGenSources(1, &added.source);
    if (added.source && alGetError() == AL_NO_ERROR) {
        // Distance and direction are worked out here, so that they are the same without a device.
        alSourcei(added.source, AL_SOURCE_RELATIVE, AL_TRUE);
        alSourcef(added.source, AL_ROLLOFF_FACTOR, 0);
        return &state.voices.emplace_back(std::move(added));
    }
    // One that is only ringing out gives way.
    const auto free = std::ranges::find_if(state.voices, [](const Voice& voice) { return !voice.owner.IsSet(); });
    return free == state.voices.end() ? nullptr : &*free;
}

}  // namespace

void Sound::Start(const RuntimeSettings& settings) {
    if (!settings.hasSound) return;
    state.device = alcOpenDevice(nullptr);
    if (state.device) state.context = alcCreateContext(state.device, nullptr);
    if (state.context && alcMakeContextCurrent(state.context)) return;
    Log::Warning("There is no loudspeaker: the game plays on without sound.");
    Stop();
}

void Sound::Stop() {
    for (Voice& voice : state.voices) {
        Silence(voice);
        alDeleteSources(1, &voice.source);
    }
    if (state.context) {
        alcMakeContextCurrent(nullptr);
        alcDestroyContext(state.context);
    }
    if (state.device) alcCloseDevice(state.device);
    state = {};
    ++currentRun;
}

void Sound::Add(SoundSource& source) { state.sources.push_back(&source); }
void Sound::Remove(SoundSource& source) { std::erase(state.sources, &source); }
float Sound::Volume() { return state.volume; }
void Sound::SetVolume(float volume) { state.volume = std::clamp(volume, 0.0f, 1.0f); }
bool Sound::HasDevice() { return state.context != nullptr; }

void Sound::Hush(bool hush) {
    state.isHushed = hush;
    // At once: on a phone there may be no further frame.
    if (HasDevice()) alListenerf(AL_GAIN, hush ? 0 : state.volume);
}

void Sound::Step() {
    for (SoundSource* source : state.sources) source->Advance(Time::UnscaledDelta());
    if (HasDevice()) Mix();
}

void Sound::Mix() {
    alListenerf(AL_GAIN, state.isHushed ? 0 : state.volume);
    state.heard.clear();
    for (SoundSource* source : state.sources) {
        if (!source->IsPlaying() || !source->clip || source->heardPitch == 0) continue;
        if (const float volume = source->HeardVolume(); volume > 0.0005f) state.heard.emplace_back(volume, source);
    }
    if (state.heard.size() > mostVoices) {
        std::ranges::sort(state.heard, [](const auto& a, const auto& b) {
            return std::pair(a.second->priority, -a.first) < std::pair(b.second->priority, -b.first);
        });
        state.heard.resize(mostVoices);
    }

    for (Voice& voice : state.voices) {
        if (!voice.owner.IsSet()) continue;
        SoundSource* owner = voice.owner.Get();
        const bool isHeard =
            std::ranges::any_of(state.heard, [owner](const auto& entry) { return entry.second == owner; });
        if (isHeard) continue;
        // One that has come to its end may ring out: the device lags a little behind.
        const bool hasEnded = owner && owner->state == SoundSource::State::Stopped && owner->hasEnded;
        if (hasEnded) voice.owner = nullptr;
        else Silence(voice);
    }

    for (const auto& [volume, source] : state.heard) {
        const SoundSamples* samples = source->clip->Samples();
        if (!samples || samples->values.empty()) continue;
        Voice* voice = VoiceFor(*source);
        if (!voice) continue;
        const bool isBackwards = source->heardPitch < 0;
        const bool hasDirection = source->spatialBlend > 0 || source->pan != 0;
        const ALuint buffer = BufferFor(*source->clip, *samples, hasDirection, isBackwards);
        const bool isNew = voice->owner != source || voice->buffer != buffer;
        const Vector3 from = source->HeardFrom();
        alSourcef(voice->source, AL_GAIN, volume);
        alSourcef(voice->source, AL_PITCH, std::abs(source->heardPitch));
        alSource3f(voice->source, AL_POSITION, from.x, from.y, -from.z);  // the device's world is right-handed
        alSourcei(voice->source, AL_LOOPING, source->loop);
        if (!isNew && !source->wasMoved) continue;

        alSourceStop(voice->source);
        alSourcei(voice->source, AL_BUFFER, static_cast<ALint>(buffer));
        voice->owner = source;
        voice->buffer = buffer;
        voice->copies = source->clip->mixerData;
        // A sound that has only just begun is heard from its very start.
        const bool hasJustBegun = std::abs(source->Position() - source->startPosition) < 0.1f;
        const float played = source->wasMoved && hasJustBegun ? source->startPosition : source->Position();
        const float offset = isBackwards ? source->clip->Length() - played : played;
        alSourcef(voice->source, AL_SEC_OFFSET, std::clamp(offset, 0.0f, source->clip->Length() * 0.9999f));
        alSourcePlay(voice->source);
        source->wasMoved = false;
    }
}

}  // namespace Engine
