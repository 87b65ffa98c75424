#include "robot/HeapWatch.h"

#include "engine/core/Text.h"
#include "engine/text/Format.h"

#include <malloc.h>

#include <algorithm>
#include <span>

using namespace Engine;

namespace Tambrel {

constexpr size_t fifths = 5;

size_t HeapWatch::BytesInUse() {
    const struct mallinfo2 heap = mallinfo2();
    return heap.uordblks + heap.hblkhd;  // large blocks lie outside the heap
}

bool HeapWatch::KeepsGrowing() const {
    constexpr size_t leastLevels = 1000, mostBytesForALevel = 1000;
    if (afterLevels.size() < leastLevels) return false;
    const size_t levelsBetween = afterLevels.size() / fifths * 3;
    return BytesInFifth(4) > BytesInFifth(1) + levelsBetween * mostBytesForALevel;
}

std::string HeapWatch::ToText() const {
    if (afterLevels.size() < fifths) return "too few levels to tell";
    std::vector<std::string> megabytes;
    for (size_t fifth = 0; fifth < fifths; ++fifth) {
        megabytes.push_back(Format("{0:F1}", static_cast<double>(BytesInFifth(fifth)) / 1e6));
    }
    return Format("{0} MB in use through the fifths of {1} levels", Join(megabytes, ", "), afterLevels.size());
}

size_t HeapWatch::BytesInFifth(size_t fifth) const {
    const size_t levels = afterLevels.size() / fifths;
    const auto part = std::span(afterLevels).subspan(fifth * levels, levels);
    std::vector<size_t> sorted(part.begin(), part.end());
    std::ranges::sort(sorted);
    return sorted[levels / 2];
}

}  // namespace Tambrel
