#include "attractions/park/ScrollZone.h"

using namespace Engine;

namespace Kit {

void ScrollZone::Describe(Describer<ScrollZone>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ScrollZone, size, centerOffset);
}

Vector3 ScrollZone::ClampInside(const Vector3& worldPosition) const {
    const Vector3 local = Pose().PointToLocal(worldPosition);
    const Vector2 place(local.x, local.z);
    const Vector2 inside = glm::clamp(place, centerOffset - size * 0.5f, centerOffset + size * 0.5f);
    // The way there and back would shift a camera at rest a little in every frame.
    if (inside == place) return worldPosition;
    return Pose().PointToWorld({inside.x, local.y, inside.y});
}

}  // namespace Kit
