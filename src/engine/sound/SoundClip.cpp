/*
 * Loads Ogg Vorbis and WAV and hands out their samples. Ogg is tried first and WAV after it,
 * whatever the file's ending says. An Ogg clip keeps its packed source, and the first call to
 * Samples sets a worker to unpack it; callers ask again until the result is no longer null.
 * LetGoOfSamples lets that begin anew. A WAV clip has its samples from the start and keeps them.
 */
#include "engine/sound/SoundClip.h"

#include "engine/core/Errors.h"
#include "engine/core/Log.h"
#include "engine/resources/ContentProblem.h"
#include "engine/resources/Resources.h"
#include "engine/sound/OggReader.h"
#include "engine/storage/Files.h"
#include "engine/tasks/Waiting.h"

#include <SDL.h>

#include <algorithm>
#include <cstring>

namespace Engine {

namespace {

constexpr float longestKept = 4;  // seconds

std::optional<SoundSamples> ReadWav(const std::vector<uint8_t>& bytes) {
    SDL_AudioSpec file{};
    Uint8* read = nullptr;
    Uint32 size = 0;
    // The 1 has SDL close the stream itself, even when loading fails.
    if (!SDL_LoadWAV_RW(SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size())), 1, &file, &read, &size)) {
        return std::nullopt;
    }
    const std::unique_ptr<Uint8, void (*)(Uint8*)> owner(read, &SDL_FreeWAV);
    SDL_AudioCVT conversion{};
    const int built =
        SDL_BuildAudioCVT(&conversion, file.format, file.channels, file.freq, AUDIO_S16SYS, file.channels, file.freq);
    if (built < 0) return std::nullopt;
    // SDL converts in place, so the buffer must have room for the larger result: 1000 bytes of
    // 8-bit sound become 2000.
    std::vector<Uint8> converted(static_cast<size_t>(size) * static_cast<size_t>(std::max(1, conversion.len_mult)));
    std::copy_n(read, size, converted.begin());
    conversion.buf = converted.data();
    // When no conversion is needed, SDL never sets len_cvt, and the samples below would come out
    // empty without this.
    conversion.len = conversion.len_cvt = static_cast<int>(size);
    if (conversion.needed) SDL_ConvertAudio(&conversion);

    SoundSamples samples;
    samples.channels = file.channels;
    samples.frequency = file.freq;
    samples.values.resize(static_cast<size_t>(conversion.len_cvt) / sizeof(int16_t));
    std::memcpy(samples.values.data(), converted.data(), samples.values.size() * sizeof(int16_t));
    return samples;
}

}  // namespace

SoundSamples SoundSamples::Mono() const {
    SoundSamples mono{{}, 1, frequency};
    const size_t each = static_cast<size_t>(channels);
    mono.values.resize(values.size() / each);
    for (size_t i = 0; i < mono.values.size(); ++i) {
        // An int, because the sum may not fit 16 bits: 30000 and 20000 make 50000, and only the
        // mean of 25000 fits again.
        int sum = 0;
        for (size_t channel = 0; channel < each; ++channel) sum += values[i * each + channel];
        mono.values[i] = static_cast<int16_t>(sum / channels);
    }
    return mono;
}

// For stereo, L1 R1 L2 R2 first becomes R2 L2 R1 L1, and then L2 R2 L1 R1 once each pair is turned
// back.
void SoundSamples::TurnAround() {
    std::ranges::reverse(values);
    // Left stays left: within a moment the channels keep their order.
    const auto each = static_cast<ptrdiff_t>(channels);
    for (auto moment = values.begin(); moment != values.end(); moment += each) std::reverse(moment, moment + each);
}

// Channels and frequency are read from the member samples, which must therefore stay declared
// before them.
SoundClip::SoundClip(SoundSamples given)
    : samples(std::move(given)), channels(samples->channels), frequency(samples->frequency) {
    if (channels < 1 || frequency < 1) throw ArgumentOutOfRange("samples");
    const size_t moments = samples->values.size() / static_cast<size_t>(channels);
    length = static_cast<float>(static_cast<double>(moments) / frequency);
}

std::shared_ptr<SoundClip> SoundClip::FromOgg(OggReader::Source source) {
    const OggReader reader(source);
    if (!reader.IsOpen()) return nullptr;
    const std::shared_ptr<SoundClip> clip(new SoundClip);
    clip->length = static_cast<float>(static_cast<double>(reader.Moments()) / reader.Frequency());
    clip->channels = reader.Channels();
    clip->frequency = reader.Frequency();
    clip->packed = std::move(source);
    return clip;
}

std::shared_ptr<SoundClip> SoundClip::FromFile(const std::string& file) {
    const std::shared_ptr<SoundClip> clip = FromOgg(file);
    return clip ? clip : FromFileBytes(Files::ReadBytes(file));
}

std::shared_ptr<SoundClip> SoundClip::FromFileBytes(std::vector<uint8_t> bytes) {
    const auto packed = std::make_shared<const std::vector<uint8_t>>(std::move(bytes));
    if (const std::shared_ptr<SoundClip> clip = FromOgg(packed)) return clip;
    std::optional<SoundSamples> samples = ReadWav(*packed);
    return samples ? std::make_shared<SoundClip>(std::move(*samples)) : nullptr;
}

// Without packed data there is nothing to read piece by piece, so a WAV clip is played whole
// however long it is.
bool SoundClip::PlaysInPieces() const { return packed && length > longestKept; }

size_t SoundClip::MemoryUse() const {
    const OggReader::Bytes* bytes = packed ? std::get_if<OggReader::Bytes>(&*packed) : nullptr;
    return (bytes ? (*bytes)->size() : 0) + (samples ? samples->values.size() * sizeof(int16_t) : 0) + mixerBytes;
}

const SoundSamples* SoundClip::Samples() {
    if (samples) return &*samples;
    if (!unpacking) {
        // The worker gets its own copy of the source and never touches the clip. Dereferencing
        // packed is fine here, as samples are only ever dropped when it is set.
        unpacking = RunOnWorker([packed = *packed] {
            OggReader reader(packed);
            if (!reader.IsOpen()) throw FormatError("Its file is gone or damaged.");
            SoundSamples all{{}, reader.Channels(), reader.Frequency()};
            reader.Read(reader.Moments(), all.values);
            return all;
        });
    }
    if (!unpacking->IsOver()) return nullptr;
    try {
        samples = unpacking->Result();
    } catch (...) {
        Log::Error("The sound can't be unpacked: " + MessageOf(std::current_exception()), this);
        // Empty samples count as an answer, so the fault is logged once and not at every call,
        // until LetGoOfSamples drops them.
        samples.emplace();
    }
    unpacking.reset();
    return &*samples;
}

void SoundClip::LetGoOfSamples() {
    // Without a packed source these are the only copy and could not be had again.
    if (packed) samples.reset();
}

namespace {

std::shared_ptr<Asset> LoadClip(const std::string& file, const std::string&) {
    auto clip = SoundClip::FromFile(file);
    // The exception carries a clip with a single silent moment, to be used in place of the
    // unreadable one.
    if (!clip)
        throw BlankInstead{"This is neither Ogg Vorbis nor WAV.", std::make_shared<SoundClip>(SoundSamples{{0}})};
    return clip;
}

[[maybe_unused]] const bool isRegistered = Resources::RegisterLoader(".ogg", &ClassOf<SoundClip>, &LoadClip) &&
                                           Resources::RegisterLoader(".wav", &ClassOf<SoundClip>, &LoadClip);

}  // namespace

}  // namespace Engine
