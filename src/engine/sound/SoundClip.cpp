#include "engine/sound/SoundClip.h"

#include "engine/core/Log.h"
#include "engine/resources/Resources.h"
#include "engine/storage/Files.h"
#include "engine/tasks/Waiting.h"

#include <SDL.h>
#include <vorbis/vorbisfile.h>

#include <algorithm>
#include <cstring>

namespace Engine {

namespace {

// An Ogg file in memory, as the decoder wants to read it.
class OggReader {
public:
    explicit OggReader(const std::vector<uint8_t>& bytes) : bytes(bytes) {
        const ov_callbacks calls = {&Read, &Seek, nullptr, &Tell};
        isOpen = ov_open_callbacks(this, &file, nullptr, 0, calls) == 0;
    }
    ~OggReader() {
        if (isOpen) ov_clear(&file);
    }
    OggReader(const OggReader&) = delete;
    OggReader& operator=(const OggReader&) = delete;

    bool IsOpen() const { return isOpen; }
    double Length() { return ov_time_total(&file, -1); }
    int Channels() { return ov_info(&file, -1)->channels; }

    SoundSamples ReadAll() {
        SoundSamples samples;
        samples.channels = Channels();
        samples.frequency = static_cast<int>(ov_info(&file, -1)->rate);
        const ogg_int64_t total = std::max<ogg_int64_t>(0, ov_pcm_total(&file, -1)) * samples.channels;
        samples.values.resize(static_cast<size_t>(total));
        size_t filled = 0;
        const size_t wanted = samples.values.size() * sizeof(int16_t);
        auto* target = reinterpret_cast<char*>(samples.values.data());
        while (filled < wanted) {
            int part = 0;
            const int most = static_cast<int>(std::min<size_t>(wanted - filled, 1 << 16));
            const long got = ov_read(&file, target + filled, most, 0, sizeof(int16_t), 1, &part);
            if (got == OV_HOLE) continue;
            if (got <= 0) break;
            filled += static_cast<size_t>(got);
        }
        return samples;
    }

private:
    static size_t Read(void* target, size_t size, size_t count, void* reader) {
        auto& self = *static_cast<OggReader*>(reader);
        const size_t got = std::min(size * count, self.bytes.size() - self.place);
        std::memcpy(target, self.bytes.data() + self.place, got);
        self.place += got;
        return size ? got / size : 0;
    }
    static int Seek(void* reader, ogg_int64_t offset, int from) {
        auto& self = *static_cast<OggReader*>(reader);
        const size_t start = from == SEEK_SET ? 0 : from == SEEK_CUR ? self.place : self.bytes.size();
        const ogg_int64_t place = static_cast<ogg_int64_t>(start) + offset;
        if (place < 0 || place > static_cast<ogg_int64_t>(self.bytes.size())) return -1;
        self.place = static_cast<size_t>(place);
        return 0;
    }
    static long Tell(void* reader) { return static_cast<long>(static_cast<OggReader*>(reader)->place); }

    const std::vector<uint8_t>& bytes;
    size_t place = 0;
    OggVorbis_File file{};
    bool isOpen = false;
};

std::optional<SoundSamples> ReadWav(const std::vector<uint8_t>& bytes) {
    SDL_AudioSpec file{};
    Uint8* read = nullptr;
    Uint32 size = 0;
    if (!SDL_LoadWAV_RW(SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size())), 1, &file, &read, &size)) {
        return std::nullopt;
    }
    const std::unique_ptr<Uint8, void (*)(Uint8*)> owner(read, &SDL_FreeWAV);
    SDL_AudioCVT conversion{};
    const int built = SDL_BuildAudioCVT(&conversion, file.format, file.channels, file.freq, AUDIO_S16SYS, file.channels,
                                        file.freq);
    if (built < 0) return std::nullopt;
    std::vector<Uint8> converted(static_cast<size_t>(size) * static_cast<size_t>(std::max(1, conversion.len_mult)));
    std::copy_n(read, size, converted.begin());
    conversion.buf = converted.data();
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

SoundClip::SoundClip(SoundSamples given) : samples(std::move(given)), channels(samples.channels) {
    if (samples.channels < 1 || samples.frequency < 1) throw ArgumentOutOfRange("samples");
    const size_t moments = samples.values.size() / static_cast<size_t>(samples.channels);
    length = static_cast<float>(static_cast<double>(moments) / samples.frequency);
}

std::shared_ptr<SoundClip> SoundClip::FromFileBytes(std::vector<uint8_t> bytes) {
    const auto packed = std::make_shared<const std::vector<uint8_t>>(std::move(bytes));
    if (OggReader reader(*packed); reader.IsOpen()) {
        const std::shared_ptr<SoundClip> clip(new SoundClip);
        clip->length = static_cast<float>(reader.Length());
        clip->channels = reader.Channels();
        clip->packed = packed;
        return clip;
    }
    std::optional<SoundSamples> samples = ReadWav(*packed);
    return samples ? std::make_shared<SoundClip>(std::move(*samples)) : nullptr;
}

const SoundSamples* SoundClip::Samples() {
    if (packed) {
        if (!unpacking) unpacking = RunOnWorker([packed = packed] { return OggReader(*packed).ReadAll(); });
        if (!unpacking->IsOver()) return nullptr;
        try {
            samples = unpacking->Result();
        } catch (...) {
            Log::Error("The sound can't be unpacked: " + MessageOf(std::current_exception()), this);
        }
        packed = nullptr;
        unpacking.reset();
    }
    return &samples;
}

namespace {

std::shared_ptr<Asset> LoadClip(const std::string& file, const std::string&) {
    auto clip = SoundClip::FromFileBytes(Files::ReadBytes(file));
    if (!clip) throw FormatError("This is neither Ogg Vorbis nor WAV.");
    return clip;
}

[[maybe_unused]] const bool isRegistered = Resources::RegisterLoader(".ogg", &ClassOf<SoundClip>, &LoadClip) &&
                                           Resources::RegisterLoader(".wav", &ClassOf<SoundClip>, &LoadClip);

}  // namespace

}  // namespace Engine
