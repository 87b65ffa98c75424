#pragma once
#include "engine/maths/Colour.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// A text some parts of which have a colour of their own: "You won <colour=#FFC52E>75</colour> tickets!"
// Tags that aren't known, or don't close, are shown as they are.
struct TaggedText {
    struct Change {
        size_t byte;                   // of `plain`, from which on it holds
        std::optional<Colour> colour;  // none: the text's own
    };

    std::string plain;
    std::vector<Change> changes;

    static TaggedText Read(std::string_view text);

    // The colour of the letter that begins there; none: the text's own.
    std::optional<Colour> ColourAt(size_t byte) const;
};

}  // namespace Engine
