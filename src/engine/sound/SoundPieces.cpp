/*
 * Unpacks a clip bit by bit, forwards or backwards, once or in a loop. Next goes on from place,
 * the moment reached so far, and gives less than asked for once a clip that doesn't loop has
 * ended.
 */
#include "engine/sound/SoundPieces.h"

#include <algorithm>

namespace Engine {

// The clip must have a packed source. A start beyond the end is moved to the end.
SoundPieces::SoundPieces(const SoundClip& clip, const SoundWay& way, double fromSeconds)
    : reader(*clip.Packed()),
      way(way),
      place(std::min(reader.Moments(), static_cast<size_t>(std::max(0.0, fromSeconds) * reader.Frequency()))) {
    reader.GoTo(place);
}

SoundSamples SoundPieces::Next(float seconds) {
    if (!reader.IsOpen()) return {};
    SoundSamples piece{{}, reader.Channels(), reader.Frequency()};
    const size_t end = way.isBackwards ? 0 : reader.Moments(), start = reader.Moments() - end;
    size_t missing = static_cast<size_t>(seconds * static_cast<float>(reader.Frequency()));
    while (missing && reader.Moments()) {
        if (place == end) {
            if (!way.loops) break;
            place = start;
            reader.GoTo(place);
        }
        const size_t count = std::min(missing, place > end ? place - end : end - place);
        missing -= count;
        if (!way.isBackwards) {
            reader.Read(count, piece.values);
            place += count;
            continue;
        }
        // The decoder only runs forwards. From place 1000 with 300 missing, it goes to 700, reads
        // 700 to 999 and turns them around; the next stretch ends at 700.
        place -= count;
        SoundSamples part{{}, reader.Channels(), reader.Frequency()};
        reader.GoTo(place);
        reader.Read(count, part.values);
        part.TurnAround();
        piece.values.insert(piece.values.end(), part.values.begin(), part.values.end());
    }
    return way.isMono ? piece.Mono() : piece;
}

}  // namespace Engine
