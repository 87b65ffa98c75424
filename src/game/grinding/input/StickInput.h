#pragma once
#include "engine/scene/Component.h"
#include "game/grinding/input/IStickInput.h"

namespace Tambrel {

class IGameEventService;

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

}  // namespace Tambrel
