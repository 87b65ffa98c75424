#pragma once
#include "engine/canvas/Graphic.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/core/Event.h"

namespace Engine {

// A square of all shades of one hue, and under it a bar of all hues.
class ColourPicker final : public Graphic, public IPointerDown, public IDrag {
public:
    static void Describe(Describer<ColourPicker>& type);

    const Engine::Colour& Value() const { return value; }
    void SetValue(const Engine::Colour& newValue);
    void SetValueAlpha(float alpha) { SetValue(value.WithAlpha(alpha)); }

    Event<const Engine::Colour&> Changed;

private:
    void Build(CanvasShape& shape) override;
    void OnPointerDown(const PointerEvent& event) override;
    void OnDrag(const PointerEvent& event) override;
    void Follow(const Vector2& pixel);
    void Choose(float newHue, float newSaturation, float newBrightness);
    Rect Square() const;
    Rect Bar() const;

    Engine::Colour value = Engine::Colour::White;
    float hue = 0, saturation = 0, brightness = 1;  // 0 to 1; grey keeps the hue it came from
    bool isOnBar = false;                           // where the finger went down
};

}  // namespace Engine
