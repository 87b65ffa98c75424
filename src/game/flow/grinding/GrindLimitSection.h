#pragma once
#include "engine/maths/Vector.h"

#include <vector>

namespace Tambrel {

// The toy's outline where the limit line runs: how far the toy reaches in every direction there.
class GrindLimitSection {
public:
    GrindLimitSection() = default;
    explicit GrindLimitSection(const std::vector<Engine::Vector3>& outline);  // in the toy's space

    // Degrees from 0 up to, but not including, 360, as GetSectionAngle counts them.
    float GetExtent(float ccwAngleDeg) const;

    // Seen along the toy from behind, as the player does: +X is 0, then -Z, -X and +Z.
    static float GetSectionAngle(const Engine::Vector3& point);

private:
    struct Corner {
        float angle;
        Engine::Vector2 place;
    };
    std::vector<Corner> corners;  // by rising angle
};

}  // namespace Tambrel
