#pragma once
#include "engine/maths/Geometry.h"
#include "engine/scene/Transform.h"

#include <compare>
#include <functional>
#include <vector>

namespace Tambrel {

// The toy's outline where the limit line runs: how far the toy reaches in every direction there.
class GrindLimitSection {
public:
    GrindLimitSection() = default;
    explicit GrindLimitSection(
        const std::vector<Engine::Vector3>& outline,
        const Engine::Transform* sectionOrigin = nullptr);  // in the space of the origin, which is the toy

    // Degrees from 0 up to, but not including, 360, as GetSectionAngle counts them.
    float GetExtent(float ccwAngleDeg) const;
    static float GetExtent(const Engine::Vector3& point) { return glm::length(Engine::Vector2(point.x, point.z)); }

    // The planes through a point of the world and each edge of the outline, from its first corner to its last.
    void ForEachEdgePlane(const Engine::Vector3& planePoint,
                          const std::function<void(const Engine::Plane&)>& action) const;

    // Seen along the toy from behind, as the player does: +X is 0, then -Z, -X and +Z.
    static float GetSectionAngle(const Engine::Vector3& point);
    static std::partial_ordering CompareVertices(const Engine::Vector3& a, const Engine::Vector3& b) {
        return GetSectionAngle(a) <=> GetSectionAngle(b);
    }

private:
    struct Corner {
        float angle;
        Engine::Vector3 place;
    };
    Engine::Ref<const Engine::Transform> sectionOrigin;
    std::vector<Corner> corners;  // by rising angle
};

}  // namespace Tambrel
