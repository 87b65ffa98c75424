#pragma once
#include "engine/canvas/Alignment.h"
#include "engine/maths/Colour.h"
#include "engine/maths/Rect.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

class Font;
struct CanvasShape;
struct TaggedText;

// How letters are written, whatever they say.
struct TextStyle {
    std::shared_ptr<Font> font;  // without one, Fonts/Main
    float size = 56;
    Alignment alignment = Alignment::MiddleCenter;
    bool wraps = true;  // breaks lines that are longer than the room is wide
    float lineSpacing = 1;
};

// A letter's outline, and the same letters once more a little lower, as if they had a thick edge. Shares of the size.
struct TextOutline {
    Colour colour = Colour::Clear;  // opacity 0: none
    float width = 0.085f;
    float drop = 0.06f;
};

// UTF-8 text set in lines: where each letter stands.
class TextLines {
public:
    struct Letter {
        char32_t code;
        Vector2 pen;  // on the line, in the room's space
        size_t byte;  // where it begins in the text
    };

    TextLines(std::string_view text, const TextStyle& style, const Rect& room);

    const std::vector<Letter>& Letters() const { return letters; }
    Vector2 Size() const { return size; }

    // Where a mark before that byte stands, for text that is being typed; and the byte next to a point.
    Vector2 PenAt(size_t byte) const;
    size_t ByteAt(const Vector2& point) const;

    // `tags` gives single letters another colour; null when there are none.
    void Draw(CanvasShape& shape, const Vector4& colour, const TextOutline& outline,
              const TaggedText* tags = nullptr) const;

    // The largest size from `smallest` to the style's own with which all fits into the room.
    static float FittingSize(std::string_view text, TextStyle style, const Rect& room, float smallest);

private:
    std::shared_ptr<Font> font;
    float letterSize;
    std::vector<Letter> letters;
    std::vector<Vector2> pens;  // after the last letter of each line
    size_t lineCount = 1;
    Vector2 size{0};
    size_t byteCount;
};

// The letter that begins at that byte, which is moved on. Broken bytes give the replacement sign.
char32_t NextLetter(std::string_view text, size_t& byte);

}  // namespace Engine
