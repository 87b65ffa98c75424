/*
 * Splits tagged text into plain text and a list of colour changes, which ColourAt later searches
 * by byte of the plain text.
 */
#include "engine/text/TaggedText.h"

#include <algorithm>

namespace Engine {

TaggedText TaggedText::Read(std::string_view text) {
    constexpr std::string_view opening = "<colour=", closing = "</colour>";
    TaggedText result;
    std::vector<Colour> open;
    while (!text.empty()) {
        const size_t end = std::min(text.find('>'), text.size());
        if (text.starts_with(closing) && !open.empty()) {
            open.pop_back();
            // Closing an inner tag brings back the colour around it, or none when the outermost
            // ends.
            result.changes.push_back({result.plain.size(), open.empty() ? std::nullopt : std::optional(open.back())});
            text.remove_prefix(closing.size());
            continue;
        }
        // Without a closing tag or a readable colour, the `<` goes into the plain text and reading
        // goes on behind it.
        if (text.starts_with(opening) && text.find(closing, end) != std::string_view::npos) {
            if (const auto colour = Colour::Parse(text.substr(opening.size(), end - opening.size()))) {
                open.push_back(*colour);
                result.changes.push_back({result.plain.size(), colour});
                text.remove_prefix(end + 1);
                continue;
            }
        }
        result.plain += text.front();
        text.remove_prefix(1);
    }
    return result;
}

std::optional<Colour> TaggedText::ColourAt(size_t byte) const {
    std::optional<Colour> colour;
    for (const Change& change : changes) {
        // Changes are in the order of their bytes, so the last match wins, also where two share a
        // byte.
        if (change.byte <= byte) colour = change.colour;
    }
    return colour;
}

}  // namespace Engine
