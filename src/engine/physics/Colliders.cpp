#include "engine/physics/Colliders.h"

#include "engine/physics/Body.h"

namespace Engine {

namespace {

std::vector<Colliders::Entry> entries;
uint32_t bodiesVersion = 1;

}  // namespace

void Colliders::Add(Collider& collider) {
    collider.position = entries.size();
    entries.emplace_back().collider = &collider;
}

void Colliders::Remove(Collider& collider) {
    Entry& gap = entries[collider.position];
    if (&gap != &entries.back()) {
        std::swap(gap, entries.back());
        gap.collider->position = collider.position;
    }
    entries.pop_back();
}

void Colliders::MarkBodiesChanged() { ++bodiesVersion; }

const std::vector<Colliders::Entry>& Colliders::Current() {
    for (Entry& entry : entries) Refresh(entry);
    return entries;
}

void Colliders::Refresh(Entry& entry) {
    const Collider& collider = *entry.collider;
    const uint32_t pose = collider.Pose().PoseVersion();
    const bool isKnown =
        entry.bodiesVersion && entry.poseVersion == pose && entry.shapeVersion == collider.shapeVersion;
    if (isKnown && entry.bodiesVersion == bodiesVersion) return;
    // Whoever comes under another parent counts as moved, so this is the time to look for the body as well.
    entry.body = collider.AttachedBody();
    if (!isKnown) {
        entry.points.clear();
        entry.radius = collider.Shape(entry.points);
        entry.isHollow = collider.HollowShape() != nullptr;
        entry.bounds = ConvexShape{entry.points, entry.radius}.WorldBounds();
    }
    entry.poseVersion = pose;
    entry.shapeVersion = collider.shapeVersion;
    entry.bodiesVersion = bodiesVersion;
}

Vector3 Colliders::NearestPoint(const Entry& entry, const Vector3& point) {
    const ConvexShape spot{{&point, 1}, 0};
    Vector3 nearest = point;
    double distance = std::numeric_limits<double>::max();
    ForEachPart(
        entry, [](const Bounds&) { return true; },
        [&](const ConvexShape& part) {
            const Gap gap = GapBetween(spot, part);
            if (gap.distance < distance) {
                distance = gap.distance;
                nearest = gap.distance > 0 ? gap.point : point;
            }
            return gap.distance > 0;
        });
    return nearest;
}

}  // namespace Engine
