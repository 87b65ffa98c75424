/*
 * Keeps an outline as corners sorted by their angle round the Y axis, and works out from them how
 * far the toy reaches at a given angle. The constructor fills the list, and GetExtent needs its
 * order to search it by halves. Corners stay in the toy's space until ForEachEdgePlane takes them
 * to the world.
 */
#include "game/grinding/GrindLimitSection.h"

#include "engine/core/Errors.h"
#include "engine/maths/Rotation.h"

#include <algorithm>
#include <cmath>

using namespace Engine;

namespace Tambrel {

GrindLimitSection::GrindLimitSection(const std::vector<Vector3>& outline, const Transform* sectionOrigin)
    : sectionOrigin(sectionOrigin) {
    for (const Vector3& point : outline) corners.push_back({GetSectionAngle(point), point});
    std::ranges::sort(corners, [](const Corner& a, const Corner& b) { return CompareVertices(a.place, b.place) < 0; });
}

float GrindLimitSection::GetSectionAngle(const Vector3& point) {
    const float angle = glm::degrees(std::atan2(-point.z, point.x));
    // atan2 gives -180 to 180: a point at +Z comes out as -90 and becomes 270.
    return angle < 0 ? angle + 360 : angle;
}

float GrindLimitSection::GetExtent(float ccwAngleDeg) const {
    // Written as a negation so that NaN is refused too.
    if (!(ccwAngleDeg >= 0 && ccwAngleDeg < 360)) throw ArgumentOutOfRange("ccwAngleDeg");
    if (corners.empty()) throw InvalidOperation("The section has no outline.");

    const auto next = std::ranges::lower_bound(corners, ccwAngleDeg, {}, &Corner::angle);
    const Corner& after = next == corners.end() ? corners.front() : *next;
    const Corner& before = next == corners.begin() ? corners.back() : *(next - 1);
    // Counts upwards from the corner before, across 360 if need be. With corners at 10 and 350,
    // angle 5 lies between 350 and 10: 15 of 20 degrees, so three quarters of the way.
    const auto wayFrom = [&](float angle) { return std::fmod(angle - before.angle + 360, 360.0f); };
    const float whole = wayFrom(after.angle);
    return GetExtent(glm::mix(before.place, after.place, whole > 0 ? wayFrom(ccwAngleDeg) / whole : 0));
}

void GrindLimitSection::ForEachEdgePlane(const Vector3& planePoint,
                                         const std::function<void(const Plane&)>& action) const {
    const auto wayTo = [&](const Corner& corner) {
        return (sectionOrigin ? sectionOrigin->PointToWorld(corner.place) : corner.place) - planePoint;
    };
    for (size_t i = 0; i + 1 < corners.size(); ++i) {
        action(Plane(Normalise(glm::cross(wayTo(corners[i]), wayTo(corners[i + 1]))), planePoint));
    }
}

}  // namespace Tambrel
