#pragma once
#include "engine/scene/Component.h"
#include "engine/tweens/Tween.h"

namespace Kit {

// Drifts up and down for ever, by up to 3 of its parent's units, and trembles a while at each end.
class HotAirBalloon final : public Engine::Component {
public:
    static void Describe(Engine::Describer<HotAirBalloon>& type) { type.Base<Component>(); }

private:
    void OnWake() override { positionY = Pose().Position().y; }
    void OnStart() override { Drift(); }
    void Drift();
    Engine::Tween GetMoveTweener(float range);
    Engine::Tween GetIdle();

    float positionY = 0;
};

}  // namespace Kit
