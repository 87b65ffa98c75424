/*
 * Sets UTF-8 text in lines inside a rectangle, finds places in it and draws it. The constructor
 * works in two passes: first letters stand relative to their line, with the line's number in
 * pen.y, then `place` turns both into the room's space. PenAt, ByteAt and Draw read these finished
 * pens. FittingSize builds whole layouts at several sizes just to compare what they take up.
 */
#include "engine/text/TextLines.h"

#include "engine/canvas/CanvasShape.h"
#include "engine/text/Font.h"
#include "engine/text/TaggedText.h"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {

// How much fuller than the font's the game's letters are on each side, as a share of their size.
// content/Shaders/Text.glsl counts on it.
constexpr float fattening = 0.015f;

bool IsBlank(char32_t letter) { return letter <= ' ' || letter == 0xA0; }

}  // namespace

char32_t NextLetter(std::string_view text, size_t& byte) {
    constexpr char32_t broken = 0xFFFD;
    // Reading past the end gives 0, which is no following byte, so a letter cut off by the end
    // counts as broken.
    const auto at = [&](size_t i) { return i < text.size() ? static_cast<unsigned char>(text[i]) : 0u; };
    const unsigned first = at(byte++);
    if (first < 0x80) return first;
    const int more = first >= 0xF0 ? 3 : first >= 0xE0 ? 2 : first >= 0xC0 ? 1 : 0;
    if (!more || first >= 0xF8) return broken;
    // In hex, C3 A9 has the mask 1F, which leaves 3; moved up six bits and joined with 29 that is
    // E9.
    char32_t letter = first & (0x3Fu >> more);
    for (int i = 0; i < more; ++i) {
        // The byte that doesn't fit is left for the next call, as it may begin a letter.
        if ((at(byte) & 0xC0) != 0x80) return broken;
        letter = letter << 6 | (at(byte++) & 0x3F);
    }
    return letter;
}

TextLines::TextLines(std::string_view text, const TextStyle& style, const Rect& room)
    : font(style.font ? style.font : Font::Main()), letterSize(style.size), byteCount(text.size()) {
    if (!font) {
        // PenAt and ByteAt use pens.back(), so even without a font there must be one pen.
        pens.push_back(room.Centre());
        return;
    }

    // First every letter's place from the start of its line, with the line's number as its height.
    size_t lineStart = 0, wordStart = 0;
    float pen = 0;
    char32_t previous = 0;
    const auto beginLine = [&](size_t from) {
        // Taken before the letters move: a word that runs from 120 to 180 goes to 0, and the pen
        // to 60. With no letters to take along, the old line ends at the pen.
        const float shift = from < letters.size() ? letters[from].pen.x : pen;
        for (size_t i = from; i < letters.size(); ++i) letters[i].pen += Vector2(-shift, 1);
        pens.push_back({shift, 0});
        pen -= shift;
        lineStart = wordStart = from;
        ++lineCount;
    };
    for (size_t byte = 0; byte < text.size();) {
        const size_t start = byte;
        const char32_t code = NextLetter(text, byte);
        const float width = code < ' ' ? 0 : font->Advance(code) * letterSize;
        if (previous) pen += font->Kerning(previous, code) * letterSize;
        // The 0.01 forgives rounding. The first letter of a line stays on it however wide it is,
        // since breaking there would leave an empty line.
        const bool isTooLong = style.wraps && !IsBlank(code) && pen + width > room.Width() + 0.01f;
        // A word that is longer than a line is broken wherever the line ends.
        if (isTooLong && letters.size() > lineStart) beginLine(wordStart > lineStart ? wordStart : letters.size());
        letters.push_back({code, {pen, static_cast<float>(lineCount - 1)}, start});
        pen += width;
        previous = code;
        if (IsBlank(code)) wordStart = letters.size();
        if (code == '\n') {
            beginLine(letters.size());
            previous = 0;
        }
    }
    pens.push_back({pen, 0});

    // Then the lines move to where they belong. Blanks at their ends don't count.
    std::vector<float> widths(lineCount, 0);
    for (const Letter& letter : letters) {
        if (IsBlank(letter.code)) continue;
        // Later letters overwrite earlier ones, so the last that isn't blank sets the width. pen.y
        // is still the line's number here.
        widths[static_cast<size_t>(letter.pen.y)] = letter.pen.x + font->Advance(letter.code) * letterSize;
    }
    const float lineHeight = font->LineHeight() * letterSize * style.lineSpacing;
    size = {*std::ranges::max_element(widths), lineHeight * static_cast<float>(lineCount)};
    const Vector2 before = SpaceBefore(style.alignment);
    const float top = room.max.y - (room.Height() - size.y) * before.y;
    // Capitals stand in the middle of their line: that is where the eye sees it.
    const float firstPen = top - (lineHeight + font->CapitalHeight() * letterSize) * 0.5f;
    const auto place = [&](float x, size_t line) {
        return Vector2(room.min.x + (room.Width() - widths[line]) * before.x + x,
                       firstPen - static_cast<float>(line) * lineHeight);
    };
    for (Letter& letter : letters) letter.pen = place(letter.pen.x, static_cast<size_t>(letter.pen.y));
    for (size_t line = 0; line < pens.size(); ++line) pens[line] = place(pens[line].x, line);
}

Vector2 TextLines::PenAt(size_t byte) const {
    for (const Letter& letter : letters) {
        // A byte in the middle of a letter gives the letter after it.
        if (letter.byte >= byte) return letter.pen;
    }
    return pens.back();
}

size_t TextLines::ByteAt(const Vector2& point) const {
    size_t nearest = byteCount;
    const auto distance = [&](const Vector2& pen) {
        // First the line, then the place in it.
        return std::abs(point.y - pen.y - letterSize * 0.35f) * 1000 + std::abs(point.x - pen.x);
    };
    // Starting from the end lets a point behind the last letter return byteCount, and so does an
    // empty text.
    float best = distance(pens.back());
    for (const Letter& letter : letters) {
        if (distance(letter.pen) >= best) continue;
        best = distance(letter.pen);
        nearest = letter.byte;
    }
    return nearest;
}

void TextLines::Draw(CanvasShape& shape, const Vector4& colour, const TextOutline& outline,
                     const TaggedText* tags) const {
    if (!font) return;
    // Drawing the last letter may still move the first one's place in the picture.
    for (const Letter& letter : letters) {
        if (!IsBlank(letter.code)) font->Drawn(letter.code);
    }
    // Asked for only now, because `uv` divides by this picture's size and drawing letters can
    // change it.
    shape.picture = font->Letters();
    shape.material = Font::LetterMaterial();
    if (!shape.picture) return;

    const Vector2 picture(shape.picture->Width(), shape.picture->Height());
    const auto draw = [&](const Vector4& usual, bool isOutline, float drop) {
        const auto uv = [&](const Vector2& pixel) {
            return isOutline ? Font::Covered(Font::Fattened(pixel / picture, fattening + outline.width), drop)
                             : Font::Fattened(pixel / picture, fattening);
        };
        for (const Letter& letter : letters) {
            if (IsBlank(letter.code)) continue;
            Vector4 paint = usual;
            // Tags count bytes of their plain text, so that must be the text set here. Outlines
            // ignore them, and opacities multiply: 0.5 in a text at 0.5 gives 0.25.
            if (const auto own = tags && !isOutline ? tags->ColourAt(letter.byte) : std::nullopt) {
                paint = ToVector(own->WithAlpha(own->a * usual.w));
            }
            const Font::Letter& drawn = font->Drawn(letter.code);
            const Vector2 pen = letter.pen - Vector2(0, drop * letterSize);
            shape.Add({pen + drawn.area.min * letterSize, pen + drawn.area.max * letterSize},
                      {uv(drawn.part.min), uv(drawn.part.max)}, paint);
        }
    };
    if (outline.colour.a > 0) {
        const Vector4 paint = ToVector(outline.colour.WithAlpha(outline.colour.a * colour.w));
        // From back to front: the lowered copy, the outline, then the letters.
        if (outline.drop > 0) draw(paint, true, outline.drop);
        draw(paint, true, 0);
    }
    draw(colour, false, 0);
}

float TextLines::FittingSize(std::string_view text, TextStyle style, const Rect& room, float smallest) {
    const auto fits = [&](float size) {
        style.size = size;
        const Vector2 taken = TextLines(text, style, room).Size();
        return taken.x <= room.Width() + 0.01f && taken.y <= room.Height() + 0.01f;
    };
    float largest = style.size;
    if (largest <= smallest || fits(largest)) return largest;
    // From here on `largest` is a size that doesn't fit. `smallest` is taken to fit untested, and
    // is returned as it came if no size tried does. Ten halvings narrow a range from 20 to 56 down
    // to about 0.035.
    for (int step = 0; step < 10; ++step) {
        const float middle = (smallest + largest) * 0.5f;
        (fits(middle) ? smallest : largest) = middle;
    }
    return smallest;
}

}  // namespace Engine
