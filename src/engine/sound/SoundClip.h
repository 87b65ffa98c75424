#pragma once
#include "engine/resources/Asset.h"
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
};

// A recorded sound: Ogg Vorbis or WAV. Only its length is read at once; the rest is unpacked by a worker when it is
// first to be heard.
class SoundClip final : public Asset {
public:
    static void Describe(Describer<SoundClip>& type) { type.Base<Asset>(); }

    // Null when the bytes are neither.
    static std::shared_ptr<SoundClip> FromFileBytes(std::vector<uint8_t> bytes);
    explicit SoundClip(SoundSamples samples);

    float Length() const { return length; }  // seconds
    int Channels() const { return channels; }

    // Null while they are being unpacked.
    const SoundSamples* Samples();

    std::shared_ptr<void> mixerData;         // the loudspeaker's copies

private:
    SoundClip() = default;

    std::shared_ptr<const std::vector<uint8_t>> packed;
    std::optional<Task<SoundSamples>> unpacking;
    SoundSamples samples;
    float length = 0;
    int channels = 1;
};

}  // namespace Engine
