/*
 * Keeps a text with its style and outline, and lays it out when asked. The setters store a value
 * and call Change, which marks the graphic as changed; Build then lets TextLines place and draw
 * `shown`, which holds the text after its tags are read. Sizes come from TextLines too, with the
 * last preferred size cached for one width. IsOutdated compares the font's picture version with
 * the one seen at the last Build.
 */
#include "engine/text/Label.h"

#include "engine/text/Font.h"

#include <algorithm>
#include <cmath>

namespace Engine {

void Label::Describe(Describer<Label>& type) {
    type.Base<Graphic>();
    type.Property<std::string>("text", &Label::Text, &Label::SetText);
    type.Property<bool>(
        "readsTags", [](const Label& label) { return label.readsTags; }, &Label::SetReadsTags);
    type.Property<float>("size", &Label::Size, &Label::SetSize);
    type.Property<std::shared_ptr<Font>>(
        "font", [](const Label& label) { return label.style.font; }, &Label::SetFont);
    type.Property<Engine::Alignment>(
        "alignment", [](const Label& label) { return label.style.alignment; }, &Label::SetAlignment);
    type.Property<bool>(
        "wraps", [](const Label& label) { return label.style.wraps; }, &Label::SetWraps);
    // Without a setter of its own, the spacing is written here and must call Change itself;
    // `outlineDrop` does the same.
    type.Property<float>(
        "lineSpacing", [](const Label& label) { return label.style.lineSpacing; },
        [](Label& label, float spacing) {
            label.style.lineSpacing = spacing;
            label.Change();
        });
    type.Property<float>(
        "smallestSize", [](const Label& label) { return label.smallestSize; }, &Label::SetSmallestSize);
    type.Property<Engine::Colour>("outlineColour", &Label::OutlineColour, &Label::SetOutlineColour);
    type.Property<float>(
        "outlineWidth", [](const Label& label) { return label.outline.width; }, &Label::SetOutlineWidth);
    type.Property<float>(
        "outlineDrop", [](const Label& label) { return label.outline.drop; },
        [](Label& label, float drop) {
            label.outline.drop = drop;
            label.Change();
        });
}
ENGINE_REGISTER(Label);

void Label::Change() {
    // PreferredSize checks its cache only against the width, so without this it would still give
    // the old text's size.
    preferredSize.reset();
    MarkChanged();
}

void Label::SetText(std::string newText) {
    // The same text again costs no new layout.
    if (text == newText) return;
    text = std::move(newText);
    shown = readsTags ? TaggedText::Read(text) : TaggedText{text, {}};
    Change();
}

void Label::SetReadsTags(bool reads) {
    readsTags = reads;
    // Read again, so that text and flag may be set in either order.
    shown = readsTags ? TaggedText::Read(text) : TaggedText{text, {}};
    Change();
}

void Label::SetSize(float newSize) {
    if (style.size == newSize) return;
    style.size = newSize;
    Change();
}

void Label::SetFont(std::shared_ptr<Font> font) {
    style.font = std::move(font);
    Change();
}

void Label::SetAlignment(Engine::Alignment alignment) {
    style.alignment = alignment;
    Change();
}

void Label::SetWraps(bool wraps) {
    style.wraps = wraps;
    Change();
}

void Label::SetSmallestSize(float smallest) {
    smallestSize = smallest;
    Change();
}

void Label::SetOutlineColour(const Engine::Colour& colour) {
    outline.colour = colour;
    Change();
}

void Label::SetOutlineWidth(float share) {
    outline.width = share;
    Change();
}

void Label::SetOutline(const Engine::Colour& colour, const Vector2& distance) {
    outline.colour = colour;
    // The larger distance as a share of the size: (2, -3) at size 30 gives 0.1, so the outline
    // scales with a later SetSize.
    outline.width = std::max(std::abs(distance.x), std::abs(distance.y)) / style.size;
    Change();
}

// Unbroken when the width is up to it too; a layout asks for the height once it has set the width.
Vector2 Label::PreferredSize() const {
    // 0 when nothing wraps, so that a new width of the rectangle leaves the cache good.
    const float width = style.wraps ? Rectangle().Size().x : 0;
    if (preferredSize && preferredFor == width) return *preferredSize;
    TextStyle free = style;
    free.wraps = false;
    preferredSize = TextLines(shown.plain, free, {}).Size();
    preferredFor = width;
    if (style.wraps && preferredSize->x > width) {
        // Only the height changes: x stays the unbroken width, even beyond the rectangle.
        preferredSize->y = TextLines(shown.plain, style, {Vector2(0), Vector2(width, 0)}).Size().y;
    }
    return *preferredSize;
}

float Label::ShownSize() const {
    // Without a smallest size nothing is measured here. PreferredSize goes by `style.size` and
    // ignores the shrinking.
    return smallestSize > 0 ? TextLines::FittingSize(shown.plain, style, Rectangle().Area(), smallestSize) : style.size;
}

TextLines Label::Lines() const {
    TextStyle fitted = style;
    fitted.size = ShownSize();
    return {shown.plain, fitted, Rectangle().Area()};
}

void Label::Build(CanvasShape& shape) {
    Lines().Draw(shape, ToVector(colour), outline, shown.changes.empty() ? nullptr : &shown);
    // Watches Font::Main when no font is set; if that is missing too, IsOutdated stays false.
    shownFont = style.font ? style.font : Font::Main();
    if (shownFont) shownPicture = shownFont->PictureVersion();
}

// The letters may have moved within the font's picture.
bool Label::IsOutdated() const { return shownFont && shownFont->PictureVersion() != shownPicture; }

}  // namespace Engine
