#pragma once
#include <cstddef>
#include <string>
#include <vector>

namespace Tambrel {

// Tells a game that keeps something of every level from one whose memory stays level. It goes by the bytes in use: the
// size of the process also counts the holes between them.
class HeapWatch {
public:
    static size_t BytesInUse();

    void Note(size_t bytes) { afterLevels.push_back(bytes); }

    // Only a long run can tell: for hundreds of levels the player still meets and wins new things.
    bool KeepsGrowing() const;
    std::string ToText() const;  // "61.2, 63.0, 63.1, 63.1, 63.1 MB in use through the fifths of 1000 levels"

private:
    // The median: levels differ by megabytes, but what is never given back raises them all.
    size_t BytesInFifth(size_t fifth) const;

    std::vector<size_t> afterLevels;
};

}  // namespace Tambrel
