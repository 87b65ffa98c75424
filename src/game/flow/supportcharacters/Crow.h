#pragma once
#include "engine/animation/AnimatorCondition.h"
#include "game/flow/supportcharacters/CrowFlight.h"

namespace Tambrel {

// Where a crow sits, and what it does there.
struct CrowPerch {
    Engine::Vector3 position{0};
    Engine::Quaternion rotation{1, 0, 0, 0};
    Engine::AnimatorName pastime;
    Engine::Transform* carrier = nullptr;  // takes it along
};

// A crow that comes, stays for a while and flies off. On the root of its template, beside its animator.
class Crow final : public Engine::Component {
public:
    static void Describe(Engine::Describer<Crow>& type) { type.Base<Component>(); }

    void Appear(const CrowFlight& newFlight, const CrowPerch& perch);
    void Disappear();  // its object goes at the end of the way

private:
    void FlyTowards(const Engine::Vector3& point);

    CrowFlight flight;
    Engine::Ref<Engine::Transform> home;  // what it belonged to before it sat down
};

}  // namespace Tambrel
