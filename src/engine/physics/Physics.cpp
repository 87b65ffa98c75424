/*
 * Sweeps a ray, ball or box past the colliders and gathers one hit for each that it meets. The
 * public calls turn their arguments into a ConvexShape, Cast sweeps it against the colliders that
 * the layers and a quick box test leave in, and AllOf or CopyTo hands on the sorted hits. The two
 * overloads of a cast differ only in that last step. All casts share one list, so hits must be
 * copied out before the next cast, and two threads can't cast at once.
 */
#include "engine/physics/Physics.h"

#include "engine/maths/Rotation.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Simulation.h"
#include "engine/physics/Triggers.h"

#include <algorithm>
#include <array>

namespace Engine {

namespace {

struct Found {
    CastHit hit;
    uint64_t creation;
};
std::vector<Found> found;  // by the last cast; kept for its memory

std::vector<Found>& Cast(const ConvexShape& shape, const Vector3& centre, const Vector3& way, float distance,
                         LayerMask layers, bool isRay) {
    found.clear();
    // Sweep needs a length of 1 or 0, and distances are only true lengths with that.
    const Vector3 direction = Normalise(way);
    const Bounds start = shape.WorldBounds();
    const auto isNear = [&](const Bounds& bounds) { return Reaches(start, direction, distance, bounds); };

    for (const Colliders::Entry& entry : Colliders::Current()) {
        if (!(layers & MaskOf(entry.collider->Owner().Layer())) || !isNear(entry.bounds)) continue;
        std::optional<Contact> nearest;
        Colliders::ForEachPart(entry, isNear, [&](const ConvexShape& part) {
            // From behind, a ray passes through the faces of a hollow shape: it started inside.
            if (isRay && entry.isHollow &&
                glm::dot(direction, glm::cross(part.points[1] - part.points[0], part.points[2] - part.points[0])) >=
                    0) {
                return true;
            }
            const std::optional<Contact> contact = Sweep(shape, direction, distance, part);
            // A ray that starts inside a part passes over it, while a ball or box takes the
            // overlap as its hit.
            if (!contact || (isRay && contact->wasTouching)) return true;
            // An overlap replaces whatever was found before and ends the search, since no other
            // part can be nearer.
            if (!nearest || contact->wasTouching || contact->distance < nearest->distance) nearest = contact;
            return !nearest->wasTouching;
        });
        if (!nearest) continue;
        CastHit hit{entry.collider, nearest->point, nearest->normal, nearest->distance};
        // The contact has no point or normal of use here. With the centre at (0, 2, 0) and the
        // nearest point at (0, 1, 0), the normal becomes (0, 1, 0). When both are the same place
        // there is nothing to normalise, so the normal points back along the way.
        if (nearest->wasTouching) {
            hit.point = Colliders::NearestPoint(entry, centre);
            hit.normal = hit.point == centre ? -direction : Normalise(centre - hit.point);
        }
        found.push_back({hit, Colliders::CreationOf(entry)});
    }
    // The sort isn't stable, so equal distances need the second key to come out in the same order
    // each time.
    std::ranges::sort(found, [](const Found& a, const Found& b) {
        return a.hit.distance != b.hit.distance ? a.hit.distance < b.hit.distance : a.creation < b.creation;
    });
    return found;
}

std::vector<CastHit> AllOf(const std::vector<Found>& hits) {
    std::vector<CastHit> all;
    all.reserve(hits.size());
    for (const Found& one : hits) all.push_back(one.hit);
    return all;
}

size_t CopyTo(std::span<CastHit> buffer, const std::vector<Found>& hits) {
    // The hits are sorted, so a buffer for 4 gets the nearest 4 of 6, and the rest are dropped.
    const size_t count = std::min(buffer.size(), hits.size());
    for (size_t i = 0; i < count; ++i) buffer[i] = hits[i].hit;
    return count;
}

std::vector<Found>& CastPoint(const Vector3& centre, float radius, const Vector3& direction, float distance,
                              LayerMask layers, bool isRay) {
    // The span looks at the caller's own centre, which outlives the cast.
    return Cast({{&centre, 1}, radius}, centre, direction, distance, layers, isRay);
}

std::vector<Found>& CastCorners(const Vector3& centre, const Vector3& size, const Quaternion& rotation,
                                const Vector3& direction, float distance, LayerMask layers) {
    std::array<Vector3, 8> corners;
    for (int i = 0; i < 8; ++i) {
        // Each bit of i picks a side on one axis. For i = 5 these are +x, -y and +z, so a size of
        // (2, 4, 6) gives (1, -2, 3) before the turn.
        corners[i] = centre + rotation * (size * 0.5f * Vector3(i & 1 ? 1 : -1, i & 2 ? 1 : -1, i & 4 ? 1 : -1));
    }
    return Cast({corners, 0}, centre, direction, distance, layers, false);
}

}  // namespace

std::vector<CastHit> Physics::CastRay(const Vector3& origin, const Vector3& direction, float distance,
                                      LayerMask layers) {
    return AllOf(CastPoint(origin, 0, direction, distance, layers, true));
}
size_t Physics::CastRay(const Vector3& origin, const Vector3& direction, std::span<CastHit> buffer, float distance,
                        LayerMask layers) {
    return CopyTo(buffer, CastPoint(origin, 0, direction, distance, layers, true));
}

std::vector<CastHit> Physics::CastSphere(const Vector3& centre, float radius, const Vector3& direction, float distance,
                                         LayerMask layers) {
    return AllOf(CastPoint(centre, radius, direction, distance, layers, false));
}
size_t Physics::CastSphere(const Vector3& centre, float radius, const Vector3& direction, std::span<CastHit> buffer,
                           float distance, LayerMask layers) {
    return CopyTo(buffer, CastPoint(centre, radius, direction, distance, layers, false));
}

std::vector<CastHit> Physics::CastBox(const Vector3& centre, const Vector3& size, const Vector3& direction,
                                      float distance, const Quaternion& rotation, LayerMask layers) {
    return AllOf(CastCorners(centre, size, rotation, direction, distance, layers));
}
size_t Physics::CastBox(const Vector3& centre, const Vector3& size, const Vector3& direction, std::span<CastHit> buffer,
                        float distance, const Quaternion& rotation, LayerMask layers) {
    return CopyTo(buffer, CastCorners(centre, size, rotation, direction, distance, layers));
}

void Physics::Step(float seconds) {
    Simulation::Step(seconds);
    Triggers::Step();
}

void Physics::Clear() {
    Triggers::Clear();
    Simulation::Clear();
}

}  // namespace Engine
