/*
 * Converts grid cells to text and back.
 */
#include "framework/maths/Vector2i.h"

#include "engine/core/Text.h"
#include "framework/extensions/StringExtension.h"

namespace Tambrel {

Vector2i::Vector2i(std::string_view text) {
    std::vector<std::string> pieces = Engine::Split(text, ' ');
    // Runs of spaces leave empty pieces; without them the text from ToString, with its two spaces,
    // counts as two.
    std::erase(pieces, "");
    if (pieces.size() != 2) return;
    x = StringExtension::ParseInt(pieces[0]);
    y = StringExtension::ParseInt(pieces[1]);
}

std::string Vector2i::ToString() const { return std::to_string(x) + "  " + std::to_string(y); }

}  // namespace Tambrel
