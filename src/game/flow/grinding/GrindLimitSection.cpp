#include "game/flow/grinding/GrindLimitSection.h"

#include "engine/core/Errors.h"

#include <algorithm>
#include <cmath>

using namespace Engine;

namespace Tambrel {

GrindLimitSection::GrindLimitSection(const std::vector<Vector3>& outline) {
    for (const Vector3& point : outline) corners.push_back({GetSectionAngle(point), {point.x, point.z}});
    std::ranges::sort(corners, {}, &Corner::angle);
}

float GrindLimitSection::GetSectionAngle(const Vector3& point) {
    const float angle = glm::degrees(std::atan2(-point.z, point.x));
    return angle < 0 ? angle + 360 : angle;
}

float GrindLimitSection::GetExtent(float ccwAngleDeg) const {
    if (!(ccwAngleDeg >= 0 && ccwAngleDeg < 360)) throw ArgumentOutOfRange("ccwAngleDeg");
    if (corners.empty()) throw InvalidOperation("The section has no outline.");

    const auto next = std::ranges::lower_bound(corners, ccwAngleDeg, {}, &Corner::angle);
    const Corner& after = next == corners.end() ? corners.front() : *next;
    const Corner& before = next == corners.begin() ? corners.back() : *(next - 1);
    const auto wayFrom = [&](float angle) { return std::fmod(angle - before.angle + 360, 360.0f); };
    const float whole = wayFrom(after.angle);
    return glm::length(glm::mix(before.place, after.place, whole > 0 ? wayFrom(ccwAngleDeg) / whole : 0));
}

}  // namespace Tambrel
