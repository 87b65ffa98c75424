#pragma once
#include "engine/canvas/Graphic.h"

namespace Engine {

// Where a partly filled image begins, and which way it grows.
ENGINE_ENUM(FillDirection, int, Right = 0, Left, Up, Down, Clockwise, CounterClockwise)

// A picture on a canvas, or a plain colour without one.
//
// A picture with a border keeps its corners when it is stretched. Such a one is never filled so little that its ends
// would be squashed: a progress bar stays round.
class Image final : public Graphic {
public:
    static void Describe(Describer<Image>& type);

    const std::shared_ptr<Picture>& Sprite() const { return sprite; }
    void SetSprite(std::shared_ptr<Picture> picture);
    void SetNativeSize();  // as large as the picture's pixels

    float FillAmount() const { return fillAmount; }  // 0 to 1
    void SetFillAmount(float amount);
    FillDirection Direction() const { return direction; }
    void SetDirection(FillDirection newDirection);

    bool KeepsShape() const { return keepsShape; }
    void SetKeepsShape(bool keeps);  // fits the picture into the rectangle instead of stretching it

    Vector2 PreferredSize() const override;

private:
    void Build(CanvasShape& shape) override;
    Rect FittedArea() const;
    void BuildSliced(CanvasShape& shape, Rect whole) const;
    void BuildRound(CanvasShape& shape, const Rect& whole) const;

    std::shared_ptr<Picture> sprite;
    float fillAmount = 1;
    FillDirection direction = FillDirection::Right;
    bool keepsShape = false;
};

}  // namespace Engine
