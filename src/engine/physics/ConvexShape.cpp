#include "engine/physics/ConvexShape.h"

#include <glm/geometric.hpp>
#include <glm/vec3.hpp>

#include <array>
#include <limits>

namespace Engine {

namespace {

using Exact = glm::dvec3;

constexpr double contactGap = 1e-6;  // metres; nearer than this is contact

// A point of the difference of two shapes, with the point of the second shape that it came from.
struct Corner {
    Exact difference, second;
    double share = 0;  // of the nearest point
};

// The part of the difference nearest to the origin: a point, an edge, a triangle or a tetrahedron.
struct Simplex {
    std::array<Corner, 4> corners;
    int count = 0;

    Exact Nearest() const {
        Exact nearest(0);
        for (int i = 0; i < count; ++i) nearest += corners[i].difference * corners[i].share;
        return nearest;
    }
    Exact NearestOfSecond() const {
        Exact nearest(0);
        for (int i = 0; i < count; ++i) nearest += corners[i].second * corners[i].share;
        return nearest;
    }
};

Simplex Take(Corner a, double share) {
    a.share = share;
    return {{a}, 1};
}

Simplex NearestOn(const Corner& a, const Corner& b) {
    const Exact line = b.difference - a.difference;
    const double length = glm::dot(line, line);
    const double t = length > 0 ? -glm::dot(a.difference, line) / length : 0;
    if (t <= 0) return Take(a, 1);
    if (t >= 1) return Take(b, 1);
    Simplex edge{{a, b}, 2};
    edge.corners[0].share = 1 - t;
    edge.corners[1].share = t;
    return edge;
}

Simplex Nearer(const Simplex& a, const Simplex& b) {
    const Exact nearestA = a.Nearest(), nearestB = b.Nearest();
    return glm::dot(nearestB, nearestB) < glm::dot(nearestA, nearestA) ? b : a;
}

Simplex NearestOn(const Corner& a, const Corner& b, const Corner& c) {
    const Exact normal = glm::cross(b.difference - a.difference, c.difference - a.difference);
    const double area = glm::dot(normal, normal);
    if (area > 0) {
        // How much of the triangle lies across from each corner, as seen from the origin.
        const double u = glm::dot(glm::cross(b.difference, c.difference), normal) / area;
        const double v = glm::dot(glm::cross(c.difference, a.difference), normal) / area;
        const double w = 1 - u - v;
        if (u > 0 && v > 0 && w > 0) {
            Simplex triangle{{a, b, c}, 3};
            triangle.corners[0].share = u;
            triangle.corners[1].share = v;
            triangle.corners[2].share = w;
            return triangle;
        }
    }
    return Nearer(Nearer(NearestOn(a, b), NearestOn(b, c)), NearestOn(c, a));
}

// A result with four corners means that the origin is inside.
Simplex NearestOn(const Corner& a, const Corner& b, const Corner& c, const Corner& d) {
    const std::array<std::array<const Corner*, 4>, 4> faces{
        {{&a, &b, &c, &d}, {&a, &b, &d, &c}, {&a, &c, &d, &b}, {&b, &c, &d, &a}}};
    Simplex nearest;
    bool isInside = true;
    for (const auto& [p, q, r, opposite] : faces) {
        const Exact normal = glm::cross(q->difference - p->difference, r->difference - p->difference);
        const double origin = glm::dot(-p->difference, normal);
        const double inner = glm::dot(opposite->difference - p->difference, normal);
        if (origin * inner > 0) continue;
        isInside = false;
        const Simplex face = NearestOn(*p, *q, *r);
        nearest = nearest.count ? Nearer(nearest, face) : face;
    }
    return isInside ? Simplex{{a, b, c, d}, 4} : nearest;
}

Vector3 Furthest(std::span<const Vector3> points, const Vector3& direction) {
    const Vector3* furthest = points.data();
    float most = std::numeric_limits<float>::lowest();
    for (const Vector3& point : points) {
        const float reach = glm::dot(point, direction);
        if (reach > most) {
            most = reach;
            furthest = &point;
        }
    }
    return *furthest;
}

// Walks over the difference of both hulls towards the origin; `moved` shifts the first.
Gap GapBetween(const ConvexShape& first, const Exact& moved, const ConvexShape& second) {
    const auto cornerTowards = [&](const Exact& direction) {
        const Exact a = Exact(Furthest(first.points, direction)) + moved, b = Furthest(second.points, -direction);
        return Corner{a - b, b};
    };
    Simplex simplex = Take(cornerTowards(Exact(second.points[0]) - Exact(first.points[0]) - moved), 1);
    Exact nearest = simplex.Nearest();
    for (int step = 0; step < 64; ++step) {
        const double square = glm::dot(nearest, nearest);
        if (square < 1e-20) return {-double(first.radius) - second.radius};
        const Corner next = cornerTowards(-nearest / std::sqrt(square));
        if (square - glm::dot(nearest, next.difference) <= square * 1e-10) break;
        const auto& [a, b, c, d] = simplex.corners;
        Simplex reached = simplex.count == 1   ? NearestOn(a, next)
                          : simplex.count == 2 ? NearestOn(a, b, next)
                                               : NearestOn(a, b, c, next);
        if (reached.count == 4) return {-double(first.radius) - second.radius};
        const Exact better = reached.Nearest();
        if (glm::dot(better, better) >= square) break;  // as near as the numbers allow
        simplex = reached;
        nearest = better;
    }
    const double length = glm::length(nearest);
    const Exact normal = nearest / length;
    return {length - first.radius - second.radius, simplex.NearestOfSecond() + normal * double(second.radius), normal};
}

}  // namespace

Bounds ConvexShape::WorldBounds() const {
    Bounds bounds;
    for (const Vector3& point : points) bounds.Add(point);
    return {bounds.min - radius, bounds.max + radius};
}

Gap GapBetween(const ConvexShape& first, const ConvexShape& second) { return GapBetween(first, Exact(0), second); }

bool Overlap(const ConvexShape& first, const ConvexShape& second) {
    return GapBetween(first, second).distance <= contactGap;
}

// The second shape lies behind the plane of its nearest point, so the moving one can go as far as that plane safely.
std::optional<Contact> Sweep(const ConvexShape& moving, const Vector3& direction, float distance,
                             const ConvexShape& other) {
    double travelled = 0;
    Gap gap = GapBetween(moving, Exact(0), other);
    if (gap.distance <= contactGap) return Contact{true};
    for (int step = 0; step < 100; ++step) {
        const double approach = -glm::dot(Exact(direction), Exact(gap.normal));
        if (approach <= 1e-9) return std::nullopt;
        if (gap.distance <= contactGap) {
            travelled += gap.distance / approach;
            break;
        }
        travelled += (gap.distance - contactGap / 2) / approach;  // stops short, where there still is a nearest point
        if (travelled > double(distance) + contactGap) return std::nullopt;
        const Gap next = GapBetween(moving, Exact(direction) * travelled, other);
        if (next.normal == Vector3(0)) break;
        gap = next;
    }
    return Contact{false, std::min(float(travelled), distance), gap.point, gap.normal};
}

bool Reaches(const Bounds& moving, const Vector3& direction, float distance, const Bounds& other) {
    const Vector3 half = moving.Size() * 0.5f + float(contactGap) * 2, centre = moving.Centre();
    float enter = 0, leave = distance;
    for (int axis = 0; axis < 3; ++axis) {
        const float low = other.min[axis] - half[axis] - centre[axis];
        const float high = other.max[axis] + half[axis] - centre[axis];
        if (std::abs(direction[axis]) < 1e-12f) {
            if (low > 0 || high < 0) return false;
            continue;
        }
        const float a = low / direction[axis], b = high / direction[axis];
        enter = std::max(enter, std::min(a, b));
        leave = std::min(leave, std::max(a, b));
    }
    return enter <= leave;
}

}  // namespace Engine
