/*
 * Lets the player pick a colour by finger and draws the square and bar for it. Hue, saturation and
 * brightness are kept beside the colour, because a grey or black colour can't tell its hue.
 * SetValue derives them from a colour, while the finger goes through Follow and Choose, which
 * derive the colour from them. Both ways end in a rebuild and a call to the listeners.
 */
#include "engine/canvas/ColourPicker.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Listeners.h"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {

constexpr float barShare = 0.12f, gapShare = 0.05f;  // of the whole height

Colour FromHsv(float hue, float saturation, float brightness, float alpha = 1) {
    // The hue circle has six parts, and each channel runs the same curve from another start. For
    // hue 0 the places are 0, 4 and 2, which clamp to 1, 0 and 0: pure red.
    const auto channel = [&](float turn) {
        const float place = std::fmod(hue * 6 + turn, 6.0f);
        const float pure = std::clamp(std::abs(place - 3) - 1, 0.0f, 1.0f);
        return brightness * glm::mix(1.0f, pure, saturation);
    };
    return {channel(0), channel(4), channel(2), alpha};
}

Vector3 ToHsv(const Colour& colour) {
    const float most = std::max({colour.r, colour.g, colour.b});
    const float range = most - std::min({colour.r, colour.g, colour.b});
    // All greys end here, before the divisions by the range. Their hue of 0 means nothing.
    if (range <= 0) return {0, 0, most};
    float hue = 0;
    if (most == colour.r) hue = (colour.g - colour.b) / range;
    else if (most == colour.g) hue = 2 + (colour.b - colour.r) / range;
    else hue = 4 + (colour.r - colour.g) / range;
    // Between red and blue the hue comes out negative and is moved up by a whole turn: (1, 0, 0.5)
    // gives -0.5, so -0.5 / 6 + 1, about 0.92.
    return {hue < 0 ? hue / 6 + 1 : hue / 6, range / most, most};
}

}  // namespace

void ColourPicker::Describe(Describer<ColourPicker>& type) {
    type.Base<Graphic>();
    type.Property<Engine::Colour>("value", &ColourPicker::Value, &ColourPicker::SetValue);
}
ENGINE_REGISTER(ColourPicker);

void ColourPicker::SetValue(const Engine::Colour& newValue) {
    if (value == newValue) return;
    const Vector3 hsv = ToHsv(newValue);
    // For a grey the old hue stays, so the square doesn't jump to red.
    if (hsv.y > 0) hue = hsv.x;
    saturation = hsv.y;
    brightness = hsv.z;
    value = newValue;
    MarkChanged();
    TellListeners(*this, Changed, value);
}

Rect ColourPicker::Square() const {
    const Rect area = Rectangle().Area();
    // The bar takes the lowest 0.12 of the height and the gap 0.05, so the square starts at 0.17.
    return {area.At({0, barShare + gapShare}), area.max};
}

Rect ColourPicker::Bar() const {
    const Rect area = Rectangle().Area();
    return {area.min, area.At({1, barShare})};
}

void ColourPicker::Build(CanvasShape& shape) {
    // Covers an area with a grid of quads, coloured at each corner by its share of the area from
    // (0, 0) to (1, 1) and tinted with the graphic's own colour.
    const auto add = [&](const Rect& area, auto shade, int columns, int rows) {
        const auto corner = [&](int column, int row) {
            const Vector2 share(static_cast<float>(column) / columns, static_cast<float>(row) / rows);
            return CanvasVertex{{area.At(share), 0}, {0, 0}, ToVector(shade(share)) * ToVector(colour)};
        };
        for (int row = 0; row < rows; ++row) {
            for (int column = 0; column < columns; ++column) {
                shape.AddQuad({corner(column, row), corner(column, row + 1), corner(column + 1, row + 1),
                               corner(column + 1, row)});
            }
        }
    };
    // Shades blend straight between corners only over short ways.
    add(
        Square(), [this](const Vector2& share) { return FromHsv(hue, share.x, share.y); }, 12, 12);
    // Six columns are enough: within a sixth of the hues only one channel changes, and it does so
    // evenly.
    add(
        Bar(), [](const Vector2& share) { return FromHsv(share.x, 1, 1); }, 6, 1);

    // The white rectangle is added after the larger black one and so leaves a rim of 3 units.
    const auto mark = [&](const Vector2& place, const Vector2& half) {
        constexpr float rim = 3;
        shape.Add({place - half - rim, place + half + rim}, {}, ToVector(Engine::Colour::Black));
        shape.Add({place - half, place + half}, {}, ToVector(Engine::Colour::White));
    };
    mark(Square().At({saturation, brightness}), Vector2(Rectangle().Size().x * 0.012f));
    mark(Bar().At({hue, 0.5f}), {Rectangle().Size().x * 0.006f, Bar().Height() * 0.5f});
}

void ColourPicker::OnPointerDown(const PointerEvent& event) {
    const auto point = Canvas::PointUnder(event.position, Rectangle());
    // Decided once for the whole drag, so a finger that slides off the bar doesn't start to change
    // the square. The gap counts as bar.
    isOnBar = point && point->y < Square().min.y;
    Follow(event.position);
}

void ColourPicker::OnDrag(const PointerEvent& event) { Follow(event.position); }

void ColourPicker::Follow(const Vector2& pixel) {
    const auto point = Canvas::PointUnder(pixel, Rectangle());
    const Rect area = isOnBar ? Bar() : Square();
    if (!point || area.Width() <= 0 || area.Height() <= 0) return;
    // Beyond the edge the nearest shade counts, so a finger may leave the area and go on choosing.
    const Vector2 share = glm::clamp((*point - area.min) / area.Size(), 0.0f, 1.0f);
    if (isOnBar) Choose(share.x, saturation, brightness);
    else Choose(hue, share.x, share.y);
}

// Sets the hue even when the result is grey, so the marks stay where the finger put them. The
// alpha of the old value is kept.
void ColourPicker::Choose(float newHue, float newSaturation, float newBrightness) {
    hue = newHue;
    saturation = newSaturation;
    brightness = newBrightness;
    value = FromHsv(hue, saturation, brightness, value.a);
    MarkChanged();
    TellListeners(*this, Changed, value);
}

}  // namespace Engine
