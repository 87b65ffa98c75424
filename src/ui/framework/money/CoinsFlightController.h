#pragma once
#include "engine/core/Event.h"
#include "engine/maths/Curve.h"
#include "engine/scene/Component.h"

namespace Engine {
class SceneObject;
}

namespace Tambrel {

// Lets a handful of coins burst out of a reward and fly to where the player's money is shown.
class CoinsFlightController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<CoinsFlightController>& type);

    // A flight that is under way arrives at once.
    void ProcessCoinsAnimation(const Engine::Transform& start, Engine::Delegate<> onFinish);
    bool IsAnimating() const;
    float AnimationTime() const { return flightOutTime + flightTime; }  // seconds

private:
    void OnDestroy() override;

    // Set in the template
    Engine::Ref<Engine::Transform> targetRoot;
    Engine::Ref<Engine::SceneObject> coinTemplate;
    int flyingCoinsCount = 7;
    float movementRandomSide = 120;  // how far they scatter
    float scaleTime = 0.15f;
    float flightOutTime = 0.3f;
    Engine::Curve flightOutCurve = Engine::Curve::Linear(0, 0, 1, 1);
    float flightTime = 0.5f;
    Engine::Curve flightCurve = Engine::Curve::Linear(0, 0, 1, 1);
};

}  // namespace Tambrel
