#pragma once
#include "engine/canvas/Graphic.h"
#include "engine/text/TaggedText.h"
#include "engine/text/TextLines.h"

#include <optional>

namespace Engine {

// Text on a canvas, in the colour of the graphic. Capitals of a single line stand exactly in the middle.
class Label final : public Graphic {
public:
    static void Describe(Describer<Label>& type);
    Label() { catchesTouches = false; }  // fingers mean what the text stands on

    const std::string& Text() const { return text; }
    void SetText(std::string newText);
    void SetReadsTags(bool reads);  // parts of the text may have colours of their own: see TaggedText

    float Size() const { return style.size; }
    void SetSize(float newSize);
    void SetFont(std::shared_ptr<Font> font);
    void SetAlignment(Engine::Alignment alignment);
    void SetWraps(bool wraps);
    // Shrinks the letters until all fits into the rectangle, but not below `smallest`; 0 keeps their size.
    void SetSmallestSize(float smallest);

    const Engine::Colour& OutlineColour() const { return outline.colour; }
    void SetOutlineColour(const Engine::Colour& colour);  // Clear: no outline
    void SetOutlineWidth(float share);                    // of the letters' size, 0.1 at most
    // The same in the canvas's units.
    void SetOutline(const Engine::Colour& colour, const Vector2& distance);

    Vector2 PreferredSize() const override;
    // Where the letters stand now.
    TextLines Lines() const;

private:
    void Build(CanvasShape& shape) override;
    bool IsOutdated() const override;
    void Change();
    float ShownSize() const;

    std::string text;
    bool readsTags = false;
    TaggedText shown;
    TextStyle style;
    float smallestSize = 0;
    TextOutline outline;
    std::shared_ptr<Font> shownFont;
    uint32_t shownPicture = 0;

    mutable std::optional<Vector2> preferredSize;  // for this width
    mutable float preferredFor = 0;
};

}  // namespace Engine
