#pragma once
#include "engine/physics/Collider.h"
#include "engine/physics/ConvexShape.h"

namespace Engine {

// All colliders that are switched on, with their shapes as they are in the world at the moment.
class Colliders {
public:
    struct Entry {
        Collider* collider = nullptr;
        Body* body = nullptr;         // that it belongs to
        std::vector<Vector3> points;  // the corners of its hull; of a hollow one, of its triangles
        float radius = 0;
        Bounds bounds;
        bool isHollow = false;

        // The versions of the pose, the shape and the bodies from which all this was worked out.
        uint32_t poseVersion = 0, shapeVersion = 0, bodiesVersion = 0;
    };

    static void Add(Collider& collider);
    static void Remove(Collider& collider);
    static void MarkBodiesChanged();  // one was switched on or off: colliders may belong to another now

    // All of them, moved and changed ones brought up to date.
    static const std::vector<Entry>& Current();

    static uint64_t CreationOf(const Entry& entry) { return entry.collider->creation; }
    static Vector3 NearestPoint(const Entry& entry, const Vector3& point);

    // Visits the convex parts whose bounds pass the test, until a visit returns false. A hollow shape has a part for
    // each of its triangles, whose corners run clockwise as seen from outside.
    template <class Test, class Visit>
    static void ForEachPart(const Entry& entry, Test test, Visit visit) {
        if (!entry.isHollow) {
            if (!entry.points.empty()) visit(ConvexShape{entry.points, entry.radius});
            return;
        }
        for (size_t i = 0; i + 2 < entry.points.size(); i += 3) {
            const ConvexShape triangle{{&entry.points[i], 3}, 0};
            if (test(triangle.WorldBounds()) && !visit(triangle)) return;
        }
    }

private:
    static void Refresh(Entry& entry);
};

}  // namespace Engine
