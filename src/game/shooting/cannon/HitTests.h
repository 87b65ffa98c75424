#pragma once
#include "engine/core/Ref.h"
#include "engine/maths/Vector.h"

#include <vector>

namespace Engine {
class Collider;
}

namespace Tambrel {

struct HitTestResult {
    Engine::Ref<Engine::Collider> Collider;
    float DistanceToCollider = 0;
    Engine::Vector3 ImpactPoint{0};
};

// Finds what lies in the way of a projectile.
class IHitTestProvider {
public:
    virtual ~IHitTestProvider() = default;

    // Nearest first. `direction` is as long as the projectile's step.
    virtual std::vector<HitTestResult> Cast(const Engine::Vector3& position, const Engine::Vector3& direction) = 0;
};

// Sweeps a sphere ahead: this far, or over the whole step where that is longer, so that nothing is flown through.
class SphereCastProvider final : public IHitTestProvider {
public:
    SphereCastProvider(float radius, float maxDistance) : radius(radius), maxDistance(maxDistance) {}

    std::vector<HitTestResult> Cast(const Engine::Vector3& position, const Engine::Vector3& direction) override;

private:
    float radius, maxDistance;
};

}  // namespace Tambrel
