#pragma once
#include "engine/sound/OggReader.h"
#include "engine/sound/SoundClip.h"

namespace Engine {

// How a clip is played, as far as it changes the sound's numbers.
struct SoundWay {
    bool isBackwards = false;
    bool isMono = false;  // only sounds of one channel can come from a direction
    bool loops = false;
    bool operator==(const SoundWay&) const = default;
};

// A packed clip piece by piece, from any place on and without a seam where it loops. Any thread may read, but only one
// at a time.
class SoundPieces {
public:
    SoundPieces(const SoundClip& clip, const SoundWay& way, double fromSeconds);

    // Shorter at the end, and empty from then on.
    SoundSamples Next(float seconds);

private:
    OggReader reader;
    SoundWay way;
    size_t place;  // in moments
};

}  // namespace Engine
