#pragma once
#include "engine/resources/Asset.h"
#include "engine/sound/OggReader.h"
#include "engine/tasks/Task.h"

#include <memory>
#include <optional>
#include <vector>

namespace Engine {

// Sound as numbers, one after the other for each moment and channel.
struct SoundSamples {
    std::vector<int16_t> values;
    int channels = 1;
    int frequency = 44100;  // moments a second

    SoundSamples Mono() const;  // all channels mixed
    void TurnAround();          // to be played backwards
};

// A recorded sound: Ogg Vorbis or WAV.
//
// An Ogg file stays on disk. Short sounds are unpacked by a worker when they are first to be heard, and the loudspeaker
// keeps them then. Long ones are unpacked piece by piece while they play.
class SoundClip final : public Asset {
public:
    static void Describe(Describer<SoundClip>& type) { type.Base<Asset>(); }

    // Null when the bytes are neither.
    static std::shared_ptr<SoundClip> FromFileBytes(std::vector<uint8_t> bytes);
    static std::shared_ptr<SoundClip> FromFile(const std::string& file);  // likewise; the file must stay where it is
    explicit SoundClip(SoundSamples samples);

    float Length() const { return length; }  // seconds
    int Channels() const { return channels; }
    int Frequency() const { return frequency; }
    size_t MemoryUse() const override;

    // The whole sound; null while it is being unpacked.
    const SoundSamples* Samples();
    void LetGoOfSamples();  // they are unpacked anew for whoever asks again

    bool PlaysInPieces() const;
    const std::optional<OggReader::Source>& Packed() const { return packed; }  // none unless it is Ogg

    std::shared_ptr<void> mixerData;  // the loudspeaker's copies
    size_t mixerBytes = 0;            // what these and the pieces in play take

private:
    SoundClip() = default;
    static std::shared_ptr<SoundClip> FromOgg(OggReader::Source source);

    std::optional<OggReader::Source> packed;
    std::optional<Task<SoundSamples>> unpacking;
    std::optional<SoundSamples> samples;
    float length = 0;
    int channels = 1, frequency = 44100;
};

}  // namespace Engine
