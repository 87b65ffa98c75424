#include "engine/canvas/Image.h"

#include <glm/gtc/constants.hpp>

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {

const Rect wholePicture{Vector2(0), Vector2(1)};

bool HasBorder(const Picture& picture) {
    const Picture::Border& border = picture.border;
    return border.left > 0 || border.bottom > 0 || border.right > 0 || border.top > 0;
}

bool IsHorizontal(FillDirection direction) {
    return direction == FillDirection::Right || direction == FillDirection::Left;
}

// Keeps the share at the side where the filling begins.
Rect Filled(const Rect& whole, FillDirection direction, float amount) {
    Rect part = whole;
    switch (direction) {
        case FillDirection::Right: part.max.x = whole.At(Vector2(amount)).x; break;
        case FillDirection::Left: part.min.x = whole.At(Vector2(1 - amount)).x; break;
        case FillDirection::Up: part.max.y = whole.At(Vector2(amount)).y; break;
        case FillDirection::Down: part.min.y = whole.At(Vector2(1 - amount)).y; break;
        default: break;
    }
    return part;
}

}  // namespace

void Image::Describe(Describer<Image>& type) {
    type.Base<Graphic>();
    type.Property<std::shared_ptr<Picture>>("sprite", &Image::Sprite, &Image::SetSprite);
    type.Property<float>("fillAmount", &Image::FillAmount, &Image::SetFillAmount);
    type.Property<FillDirection>("fillDirection", &Image::Direction, &Image::SetDirection);
    type.Property<bool>("keepsShape", &Image::KeepsShape, &Image::SetKeepsShape);
}
ENGINE_REGISTER(Image);

void Image::SetSprite(std::shared_ptr<Picture> picture) {
    if (sprite == picture) return;
    sprite = std::move(picture);
    MarkChanged();
}

void Image::SetNativeSize() {
    if (sprite) Rectangle().SetSize(PreferredSize());
}

void Image::SetFillAmount(float amount) {
    amount = std::clamp(amount, 0.0f, 1.0f);
    if (fillAmount == amount) return;
    fillAmount = amount;
    MarkChanged();
}

void Image::SetDirection(FillDirection newDirection) {
    direction = newDirection;
    MarkChanged();
}

void Image::SetKeepsShape(bool keeps) {
    keepsShape = keeps;
    MarkChanged();
}

Vector2 Image::PreferredSize() const {
    constexpr float usualPixelsPerUnit = 100;  // of pictures that have a pixel for each of the canvas's
    if (!sprite) return Vector2(0);
    return Vector2(sprite->Width(), sprite->Height()) * (usualPixelsPerUnit / sprite->pixelsPerUnit);
}

Rect Image::FittedArea() const {
    const Rect area = Rectangle().Area();
    if (!keepsShape || !sprite) return area;
    const Vector2 shares = area.Size() / PreferredSize();
    const Vector2 half = PreferredSize() * std::min(shares.x, shares.y) * 0.5f;
    return {area.Centre() - half, area.Centre() + half};
}

void Image::Build(CanvasShape& shape) {
    if (fillAmount <= 0) return;
    shape.picture = sprite;
    const Rect whole = FittedArea();
    if (sprite && HasBorder(*sprite)) {
        BuildSliced(shape, whole);
    } else if (direction >= FillDirection::Clockwise && fillAmount < 1) {
        BuildRound(shape, whole);
    } else {
        shape.Add(Filled(whole, direction, fillAmount), Filled(wholePicture, direction, fillAmount), ToVector(colour));
    }
}

// Nine parts: corners that keep their size, edges that stretch one way, and the middle.
void Image::BuildSliced(CanvasShape& shape, Rect whole) const {
    const Picture::Border& border = sprite->border;
    const Vector2 ends(border.left + border.right, border.bottom + border.top);
    if (fillAmount < 1) {
        const float length = IsHorizontal(direction) ? whole.Width() : whole.Height();
        const float shortest = IsHorizontal(direction) ? ends.x : ends.y;
        if (length > 0) whole = Filled(whole, direction, std::min(1.0f, std::max(fillAmount, shortest / length)));
    }

    // Too small for its own corners, it shrinks them evenly.
    const Vector2 room = whole.Size() / glm::max(ends, Vector2(0.001f));
    const float scale = std::min({1.0f, ends.x > 0 ? room.x : 1.0f, ends.y > 0 ? room.y : 1.0f});
    const Vector2 pixels = PreferredSize();
    const float x[] = {whole.min.x, whole.min.x + border.left * scale, whole.max.x - border.right * scale, whole.max.x};
    const float y[] = {whole.min.y, whole.min.y + border.bottom * scale, whole.max.y - border.top * scale, whole.max.y};
    const float u[] = {0, border.left / pixels.x, 1 - border.right / pixels.x, 1};
    const float v[] = {0, border.bottom / pixels.y, 1 - border.top / pixels.y, 1};
    for (int row = 0; row < 3; ++row) {
        for (int column = 0; column < 3; ++column) {
            const Rect part{{x[column], y[row]}, {x[column + 1], y[row + 1]}};
            if (part.Width() <= 0 || part.Height() <= 0) continue;
            shape.Add(part, {{u[column], v[row]}, {u[column + 1], v[row + 1]}}, ToVector(colour));
        }
    }
}

// A slice of cake, from the top around the middle.
void Image::BuildRound(CanvasShape& shape, const Rect& whole) const {
    const auto corner = [&](float turn) {
        const float angle = turn * glm::two_pi<float>() * (direction == FillDirection::Clockwise ? 1.0f : -1.0f);
        Vector2 way(std::sin(angle), std::cos(angle));
        way /= std::max(std::abs(way.x), std::abs(way.y)) * 2;  // from the middle to the edge
        return CanvasVertex{{whole.At(way + 0.5f), 0}, way + 0.5f, ToVector(colour)};
    };
    // The edge bends only at the corners, which lie between the eighths.
    const CanvasVertex middle{{whole.Centre(), 0}, Vector2(0.5f), ToVector(colour)};
    for (float turn = 0; turn < fillAmount; turn += 0.25f) {
        const float bend = std::min(turn + 0.125f, fillAmount), end = std::min(turn + 0.25f, fillAmount);
        shape.AddQuad({middle, corner(turn), corner(bend), corner(end)});
    }
}

}  // namespace Engine
