#pragma once
#include "engine/core/Event.h"
#include "engine/maths/Curve.h"
#include "engine/scene/Component.h"

namespace Engine {
class SceneObject;
}

namespace Kit {

// Lets a handful of coins burst out of a reward and fly to where the player's money is shown.
class CoinsFlightBase : public Engine::Component {
public:
    static void Describe(Engine::Describer<CoinsFlightBase>& type);

    float AnimationTime() const { return flightOutTime + flightTime; }  // seconds

protected:
    explicit CoinsFlightBase(int usualCount) : flyingCoinsCount(usualCount) {}

    // The flight is tagged with the component. When it ends or is completed, the coins go and `onFinished` is called.
    void Fly(const Engine::Transform& start, Engine::Delegate<> onFinished);

private:
    // Set in the template
    Engine::Ref<Engine::Transform> targetRoot;
    Engine::Ref<Engine::SceneObject> coinTemplate;
    int flyingCoinsCount;
    float movementRandomSide = 120;  // how far they scatter
    float scaleTime = 0.15f;
    float flightOutTime = 0.3f;
    Engine::Curve flightOutCurve = Engine::Curve::Linear(0, 0, 1, 1);
    float flightTime = 0.5f;
    Engine::Curve flightCurve = Engine::Curve::Linear(0, 0, 1, 1);
};

}  // namespace Kit
