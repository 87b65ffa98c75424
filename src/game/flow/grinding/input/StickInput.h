#pragma once
#include "engine/maths/Vector.h"
#include "engine/scene/Component.h"
#include "game/flow/grinding/ControlMode.h"

namespace Tambrel {

class IGameEventService;

// The finger that steers the toy: whether it is down, and how far it was dragged which way.
class StickInput : public Engine::Component {
public:
    static void Describe(Engine::Describer<StickInput>& type) { type.Base<Component>(); }

    bool IsTouching() const { return isTouching; }
    bool IsDragging() const { return isTouching && sidePower > 0; }

    // Only while dragging; an error otherwise.
    float SidePower() const;                   // 0 to 1
    const Engine::Vector2& Direction() const;  // of length 1, y up

    virtual InputMode Mode() const = 0;
    virtual void Show() = 0;
    virtual void Hide() = 0;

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

}  // namespace Tambrel
