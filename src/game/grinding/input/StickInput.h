#pragma once
#include "engine/canvas/EventTrigger.h"
#include "engine/canvas/RectTransform.h"
#include "engine/maths/Vector.h"
#include "engine/scene/Component.h"
#include "services/abtests/ControlMode.h"

namespace Tambrel {

class IGameEventService;

// The finger that steers the toy: whether it is down, and how far it was dragged which way.
class IStickInput {
public:
    virtual ~IStickInput() = default;

    virtual bool IsTouching() const = 0;
    virtual bool IsDragging() const = 0;
    // Only while dragging; an error otherwise.
    virtual float SidePower() const = 0;                   // 0 to 1
    virtual const Engine::Vector2& Direction() const = 0;  // of length 1, y up

    virtual InputMode Mode() const = 0;
    virtual void Show() = 0;
    virtual void Hide() = 0;
};

// What the sticks on the screen have in common.
class StickInput : public Engine::Component, public IStickInput {
public:
    static void Describe(Engine::Describer<StickInput>& type) { type.Base<Component>(); }

    bool IsTouching() const override { return isTouching; }
    bool IsDragging() const override { return isTouching && sidePower > 0; }
    float SidePower() const override;
    const Engine::Vector2& Direction() const override;

protected:
    void OnWake() override;
    void OnDestroy() override;

    void BeginTouch();
    void EndTouch();
    void Drag(const Engine::Vector2& pull);  // a pull of length 1 has full power

private:
    IGameEventService* events = nullptr;
    bool isTouching = false;
    float sidePower = 0;
    Engine::Vector2 direction{0};
};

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
