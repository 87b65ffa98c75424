#pragma once
#include "engine/canvas/Control.h"
#include "engine/canvas/Image.h"

namespace Engine {

// Sets a number by moving a handle along its rectangle.
class Slider final : public Control, public IDrag {
public:
    static void Describe(Describer<Slider>& type);

    float Min() const { return min; }
    float Max() const { return max; }
    void SetRange(float newMin, float newMax);
    bool HasWholeNumbers() const { return hasWholeNumbers; }
    void SetWholeNumbers(bool whole);
    float Value() const { return value; }
    void SetValue(float newValue);  // held within the range

    FillDirection direction = FillDirection::Right;  // the way to larger numbers
    Ref<RectTransform> handle;                       // moves along the rectangle that it hangs in
    Ref<Image> fill;                                 // filled up to the handle

    Event<float> Changed;

private:
    void OnPointerDown(const PointerEvent& event) override;
    void OnDrag(const PointerEvent& event) override;
    void OnEnable() override;
    void Follow(const Vector2& pixel);
    void ShowValue();

    float min = 0, max = 1, value = 0;
    bool hasWholeNumbers = false;
};

}  // namespace Engine
