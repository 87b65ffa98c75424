#pragma once
#include "engine/canvas/EventTrigger.h"
#include "engine/canvas/RectTransform.h"
#include "game/grinding/input/StickInput.h"

namespace Tambrel {

// A knob on the screen that the player drags about in a circle.
class VisibleStickInput final : public StickInput {
public:
    static void Describe(Engine::Describer<VisibleStickInput>& type);

    InputMode Mode() const override { return InputMode::VisibleStick; }
    void Show() override { Owner().SetActive(true); }
    void Hide() override { Owner().SetActive(false); }

private:
    void OnEnable() override;
    void OnDisable() override;

    void OnDown(const Engine::PointerEvent&) { BeginTouch(); }
    void OnDrag(const Engine::PointerEvent& event);
    void OnUp(const Engine::PointerEvent&);

    Engine::Ref<Engine::RectTransform> knobRoot;
    Engine::Ref<Engine::EventTrigger> knobEvents;
    Engine::Ref<Engine::RectTransform> knobContainer;  // half its width is as far as the knob goes
};

}  // namespace Tambrel
