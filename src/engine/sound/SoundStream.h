#pragma once
#include "engine/sound/SoundPieces.h"

#include <optional>

namespace Engine {

// Hands a sound of one or two channels to the loudspeaker, under the buffer's number there.
void FillBuffer(unsigned buffer, const SoundSamples& samples);

// Plays a long clip on one of the loudspeaker's voices, a few pieces ahead: workers unpack the next ones, and long
// frames don't interrupt it.
class SoundStream {
public:
    SoundStream(unsigned voice, std::shared_ptr<SoundClip> clip, const SoundWay& way, double fromSeconds);
    ~SoundStream();  // falls silent
    SoundStream(const SoundStream&) = delete;
    SoundStream& operator=(const SoundStream&) = delete;

    bool Plays(const SoundClip& otherClip, const SoundWay& otherWay) const {
        return clip.get() == &otherClip && way == otherWay;
    }
    void Step();

private:
    void TakePiece();

    unsigned voice;
    std::shared_ptr<SoundClip> clip;
    SoundWay way;
    std::shared_ptr<SoundPieces> pieces;
    std::vector<unsigned> buffers, free;
    size_t bytes = 0;
    std::optional<Task<SoundSamples>> unpacking;
    bool isAtEnd = false;
};

}  // namespace Engine
