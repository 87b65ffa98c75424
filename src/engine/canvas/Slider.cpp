/*
 * Turns a touch on a track into a number, and shows that number by the handle and the fill.
 * Presses and drags both go to Follow, which converts the pixel into a share of the track and
 * hands SetValue a number. SetValue holds it in the range and, only when it differs from the old
 * one, shows it and tells the listeners. ShowValue goes the other way, from the number to a share
 * of the range.
 */
#include "engine/canvas/Slider.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Listeners.h"
#include "engine/maths/Numbers.h"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {

// Which axis the handle moves along, and whether larger numbers lie to the left or below.
int AxisOf(FillDirection direction) {
    return direction == FillDirection::Up || direction == FillDirection::Down ? 1 : 0;
}
bool IsTurned(FillDirection direction) { return direction == FillDirection::Left || direction == FillDirection::Down; }

}  // namespace

void Slider::Describe(Describer<Slider>& type) {
    type.Base<Control>();
    type.Property<float>("min", &Slider::Min, [](Slider& slider, float min) { slider.SetRange(min, slider.max); });
    type.Property<float>("max", &Slider::Max, [](Slider& slider, float max) { slider.SetRange(slider.min, max); });
    type.Property<bool>("hasWholeNumbers", &Slider::HasWholeNumbers, &Slider::SetWholeNumbers);
    type.Property<float>("value", &Slider::Value, &Slider::SetValue);
    ENGINE_FIELDS(Slider, direction, handle, fill);
}
ENGINE_REGISTER(Slider);

void Slider::SetRange(float newMin, float newMax) {
    min = newMin;
    max = newMax;
    SetValue(value);
    // SetValue returns early when the number stays the same, yet its share of the new range
    // differs: 5 is half of 0 to 10, but a quarter of 0 to 20.
    ShowValue();
}

void Slider::SetWholeNumbers(bool whole) {
    hasWholeNumbers = whole;
    SetValue(value);
}

void Slider::SetValue(float newValue) {
    // std::clamp needs its bounds in order. If min becomes 5 while max is still 1, both bounds are
    // 5 until max is set as well.
    newValue = std::clamp(newValue, min, std::max(min, max));
    if (hasWholeNumbers) newValue = std::round(newValue);
    if (value == newValue) return;
    value = newValue;
    ShowValue();
    TellListeners(*this, Changed, value);
}

void Slider::OnEnable() { ShowValue(); }

void Slider::ShowValue() {
    const float share = ShareBetween(min, max, value);
    if (Image* image = fill.Get()) {
        image->SetDirection(direction);
        image->SetFillAmount(share);
    }
    if (RectTransform* knob = handle.Get()) {
        const int axis = AxisOf(direction);
        Vector2 anchorMin = knob->AnchorMin(), anchorMax = knob->AnchorMax();
        // Equal anchors keep the handle from stretching along this axis; the other axis stays as
        // it was. With Left or Down, a share of 0.25 puts it at 0.75.
        anchorMin[axis] = anchorMax[axis] = IsTurned(direction) ? 1 - share : share;
        knob->SetAnchors(anchorMin, anchorMax);
    }
}

void Slider::OnPointerDown(const PointerEvent& event) {
    Control::OnPointerDown(event);
    Follow(event.position);
}

void Slider::OnDrag(const PointerEvent& event) { Follow(event.position); }

void Slider::Follow(const Vector2& pixel) {
    if (!IsInteractable()) return;
    const RectTransform* track = &RectTransform::Of(*this);
    if (const RectTransform* knob = handle.Get()) {
        // The handle's anchors are shares of its parent's rectangle, so the finger is measured in
        // that one too. Without a handle, the slider's own rectangle serves.
        if (const auto* parent = RectTransform::From(knob->Parent())) track = parent;
    }
    const auto point = Canvas::PointUnder(pixel, *track);
    // The next line divides by both sides, also the one across the axis, so neither may be zero.
    if (!point || track->Size().x <= 0 || track->Size().y <= 0) return;
    float share = ((*point - track->Area().min) / track->Size())[AxisOf(direction)];
    if (IsTurned(direction)) share = 1 - share;
    // A finger past either end counts as being at that end. A share of 0.25 in a range of 0 to 8
    // gives 2.
    SetValue(glm::mix(min, max, std::clamp(share, 0.0f, 1.0f)));
}

}  // namespace Engine
