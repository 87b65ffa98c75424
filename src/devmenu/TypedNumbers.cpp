/*
 * Turns typed text into numbers, by parsing into a wider type and then checking the range.
 */
#include "devmenu/TypedNumbers.h"

#include "engine/core/Text.h"

#include <cmath>
#include <limits>
#include <utility>

using namespace Engine;

namespace DevMenu {

std::optional<int> ParseInt(std::string_view text) {
    const std::optional<int64_t> number = ParseInteger(Trim(text));
    // 3000000000 fits in 64 bits but not in an int, so it gives none.
    if (!number || !std::in_range<int>(*number)) return std::nullopt;
    return static_cast<int>(*number);
}

std::optional<float> ParseFloat(std::string_view text) {
    const std::optional<double> number = ParseNumber(Trim(text));
    // Checked before the cast: 1e39 is a fine double but too big for a float. Infinity is refused
    // here too.
    if (!number || std::isnan(*number) || std::abs(*number) > std::numeric_limits<float>::max()) return std::nullopt;
    return static_cast<float>(*number);
}

}  // namespace DevMenu
