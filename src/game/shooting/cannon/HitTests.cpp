#include "game/shooting/cannon/HitTests.h"

#include <array>
#include "engine/physics/Physics.h"

using namespace Engine;

namespace Tambrel {

std::vector<HitTestResult> SphereCastProvider::Cast(const Vector3& position, const Vector3& direction) {
    std::array<CastHit, 16> hits;
    const size_t count =
        Physics::CastSphere(position, radius, direction, hits, std::max(maxDistance, glm::length(direction)));
    std::vector<HitTestResult> results;
    for (const CastHit& hit : std::span(hits).first(count)) results.push_back({hit.collider, hit.distance, hit.point});
    return results;
}

}  // namespace Tambrel
