#pragma once
#include "game/shooting/cannon/IHitTestProvider.h"

namespace Tambrel {

// Sweeps a sphere ahead: this far, or over the whole step where that is longer, so that nothing is flown through.
class SphereCastProvider final : public IHitTestProvider {
public:
    SphereCastProvider(float radius, float maxDistance) : radius(radius), maxDistance(maxDistance) {}

    std::vector<HitTestResult> Cast(const Engine::Vector3& position, const Engine::Vector3& direction) override;

private:
    float radius, maxDistance;
};

}  // namespace Tambrel
