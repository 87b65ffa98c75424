#pragma once
#include "engine/canvas/EventTrigger.h"
#include "game/grinding/input/StickInput.h"

namespace Tambrel {

// A stick that is wherever the finger goes down in a zone of the screen.
class InvisibleStickInput final : public StickInput {
public:
    static void Describe(Engine::Describer<InvisibleStickInput>& type);

    InputMode Mode() const override { return InputMode::InvisibleStick; }
    void Show() override { SetEnabled(true); }
    void Hide() override { SetEnabled(false); }

private:
    void OnEnable() override;
    void OnUpdate() override;
    void OnDisable() override;

    void OnDown(const Engine::PointerEvent& event);
    void OnUp(const Engine::PointerEvent&) { EndTouch(); }

    Engine::Ref<Engine::EventTrigger> touchZoneEvents;
    Engine::Vector2 startPosition{0};  // where the touch began
};

}  // namespace Tambrel
