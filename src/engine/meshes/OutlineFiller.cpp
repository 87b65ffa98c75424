#include "engine/meshes/OutlineFiller.h"

#include <glm/geometric.hpp>

#include <algorithm>
#include <cmath>
#include <limits>

namespace Engine {

namespace {

double Cross(const glm::dvec2& a, const glm::dvec2& b) { return a.x * b.y - a.y * b.x; }

}  // namespace

// Exact, so that three points nearly in a line give the same answer from whichever of them one looks.
double OutlineFiller::Turn(uint32_t a, uint32_t b, uint32_t c) const {
    const glm::dvec2 from = points[a];
    return Cross(glm::dvec2(points[b]) - from, glm::dvec2(points[c]) - from);
}

double OutlineFiller::Area(const Outline& outline) const {
    double twice = 0;
    for (size_t i = 1; i + 1 < outline.size(); ++i) twice += Turn(outline[0], outline[i], outline[i + 1]);
    return twice / 2;
}

bool OutlineFiller::Contains(const Outline& outline, const Vector2& point) const {
    bool isInside = false;
    for (size_t i = 0, last = outline.size() - 1; i < outline.size(); last = i++) {
        const Vector2 &a = points[outline[i]], &b = points[outline[last]];
        if ((a.y > point.y) != (b.y > point.y) && point.x < (b.x - a.x) * (point.y - a.y) / (b.y - a.y) + a.x) {
            isInside = !isInside;
        }
    }
    return isInside;
}

void OutlineFiller::Fill(const Outline& outline, std::vector<uint32_t>& triangles) {
    if (outline.size() < 3) return;
    if (IsRound(outline)) return FillRound(outline, triangles);
    const size_t first = triangles.size();
    if (FillByEars(outline, triangles)) return;

    triangles.resize(first);
    Outline untangled = outline;
    while (CutOffLoopCorner(untangled, triangles)) {
    }
    FillByEars(untangled, triangles);
}

// Where the outline crosses itself it has a loop, and ears that are cut beside a loop can reach far outside. Takes the
// smallest corner of one loop off; false when there is no loop.
bool OutlineFiller::CutOffLoopCorner(Outline& outline, std::vector<uint32_t>& triangles) const {
    const size_t count = outline.size();
    const auto at = [&](size_t i) { return outline[i % count]; };
    const auto separates = [&](size_t side, size_t other) {
        return Turn(at(side), at(side + 1), at(other)) * Turn(at(side), at(side + 1), at(other + 1)) < 0;
    };
    const auto cornerSize = [&](size_t i) { return std::abs(Turn(at(i - 1), at(i), at(i + 1))); };
    for (size_t length = 2; length <= count / 2; ++length) {
        for (size_t start = 0; start < count; ++start) {
            if (!separates(start, start + length) || !separates(start + length, start)) continue;
            size_t corner = start + 1;
            for (size_t i = corner; i <= start + length; ++i) {
                if (cornerSize(i) < cornerSize(corner)) corner = i;
            }
            triangles.insert(triangles.end(), {at(corner - 1), at(corner), at(corner + 1)});
            outline.erase(outline.begin() + static_cast<ptrdiff_t>(corner % count));
            return true;
        }
    }
    return false;
}

// False when a triangle came out facing the other way.
bool OutlineFiller::FillByEars(const Outline& outline, std::vector<uint32_t>& triangles) {
    bool isFlat = true;
    const auto add = [&](const Node& node) {
        const uint32_t before = nodes[node.before].point, after = nodes[node.after].point;
        triangles.insert(triangles.end(), {before, node.point, after});
        isFlat = isFlat && Turn(before, node.point, after) >= 0;
    };
    const auto count = static_cast<uint32_t>(outline.size());
    nodes.resize(count);
    hollows.clear();
    for (uint32_t i = 0; i < count; ++i) nodes[i] = {outline[i], (i + count - 1) % count, (i + 1) % count, false};
    const auto update = [&](uint32_t i) {
        Node& node = nodes[i];
        const bool wasHollow = node.isHollow;
        node.isHollow = Turn(nodes[node.before].point, node.point, nodes[node.after].point) <= 0;
        if (node.isHollow && !wasHollow) hollows.push_back(i);
    };
    for (uint32_t i = 0; i < count; ++i) update(i);

    uint32_t at = 0;
    for (uint32_t left = count; left > 3; --left) {
        at = NextEar(at, left);
        const Node ear = nodes[at];
        add(ear);
        nodes[ear.before].after = ear.after;
        nodes[ear.after].before = ear.before;
        nodes[at].isHollow = false;  // it is gone, so it stands in nobody's way
        update(ear.before);
        update(ear.after);
        at = nodes[ear.after].after;  // not the next one: that would make a fan of long splinters
    }
    add(nodes[at]);
    return isFlat;
}

// An outline that crosses itself, because the model does or through rounding, may have no free corner left. Then the
// smallest has to do: the filling folds over there as little as it can, and stays joined to the outline.
uint32_t OutlineFiller::NextEar(uint32_t at, uint32_t left) const {
    uint32_t smallest = at;
    double smallestTurn = std::numeric_limits<double>::max();
    for (uint32_t tried = 0; tried < left; ++tried, at = nodes[at].after) {
        if (IsEar(nodes[at])) return at;
        const double turn =
            std::abs(Turn(nodes[nodes[at].before].point, nodes[at].point, nodes[nodes[at].after].point));
        if (turn < smallestTurn) {
            smallestTurn = turn;
            smallest = at;
        }
    }
    return smallest;
}

bool OutlineFiller::IsEar(const Node& node) const {
    if (node.isHollow) return false;
    const uint32_t a = nodes[node.before].point, b = node.point, c = nodes[node.after].point;
    if (Turn(a, b, c) <= 0) return false;
    for (const uint32_t i : hollows) {
        const Node& other = nodes[i];
        if (!other.isHollow || other.point == a || other.point == b || other.point == c) continue;
        if (Turn(a, b, other.point) >= 0 && Turn(b, c, other.point) >= 0 && Turn(c, a, other.point) >= 0) return false;
    }
    return true;
}

// No hollows but for the rounding of nearly straight lines, and once around.
bool OutlineFiller::IsRound(const Outline& outline) const {
    constexpr double straight = 1e-4;
    const size_t count = outline.size();
    int changes = 0;
    Vector2 before = points[outline[0]] - points[outline[count - 1]];
    bool wasRight = before.x > 0 || (before.x == 0 && before.y > 0);
    for (size_t i = 0; i < count; ++i) {
        const Vector2 side = points[outline[(i + 1) % count]] - points[outline[i]];
        const double turn = Cross(before, side);
        if (turn < 0 && turn * turn > straight * straight * double(glm::dot(before, before)) * glm::dot(side, side)) {
            return false;
        }
        if (turn <= 0 && glm::dot(before, side) < 0) return false;  // it doubles back
        const bool isRight = side.x > 0 || (side.x == 0 && side.y > 0);
        changes += isRight != wasRight;
        wasRight = isRight;
        before = side;
    }
    return changes <= 2;
}

// Works along the longest way through, from side to side. Cut faces are often long and narrow, and a fan from one
// corner would fill them with splinters.
void OutlineFiller::FillRound(const Outline& outline, std::vector<uint32_t>& triangles) const {
    const size_t count = outline.size();
    Vector2 low = points[outline[0]], high = low;
    for (const uint32_t point : outline) {
        low = glm::min(low, points[point]);
        high = glm::max(high, points[point]);
    }
    const int axis = high.x - low.x > high.y - low.y ? 0 : 1;
    const auto along = [&](size_t i) { return points[outline[i]][axis]; };
    size_t first = 0, last = 0;
    for (size_t i = 1; i < count; ++i) {
        if (along(i) < along(first)) first = i;
        if (along(i) > along(last)) last = i;
    }
    const auto after = [count](size_t i) { return i + 1 == count ? 0 : i + 1; };
    const auto before = [count](size_t i) { return i == 0 ? count - 1 : i - 1; };

    size_t right = first, left = first;  // seen along the way: the outline's own direction runs on the right
    for (size_t made = 0; made + 2 < count; ++made) {
        const size_t nextRight = after(right), nextLeft = before(left);
        // The first triangle takes one step on both sides.
        if (right == left) {
            triangles.insert(triangles.end(), {outline[right], outline[nextRight], outline[nextLeft]});
            right = nextRight;
            left = nextLeft;
            continue;
        }
        const bool takeRight = left == last || (right != last && along(nextRight) <= along(nextLeft));
        const size_t next = takeRight ? nextRight : nextLeft;
        triangles.insert(triangles.end(), {outline[right], outline[next], outline[left]});
        (takeRight ? right : left) = next;
    }
}

void OutlineFiller::JoinHoles(Outline& outline, std::vector<Outline>& holes) {
    // From the right: whatever lies between a hole and the outline is part of the outline by then.
    for (Outline& hole : holes) {
        std::ranges::rotate(hole, std::ranges::max_element(hole, {}, [&](uint32_t point) { return points[point].x; }));
    }
    std::ranges::sort(holes, std::greater(), [&](const Outline& hole) { return points[hole[0]].x; });
    for (const Outline& hole : holes) JoinHole(outline, hole);
}

// Whether the way from this corner to the point starts on the inside. Outlines that run to a hole and back pass a
// corner more than once, each time with another part of the inside.
bool OutlineFiller::FacesInto(const Outline& outline, size_t corner, uint32_t point) const {
    const size_t count = outline.size();
    const uint32_t before = outline[(corner + count - 1) % count], here = outline[corner],
                   after = outline[(corner + 1) % count];
    const bool isLeftOfFirst = Turn(before, here, point) >= 0, isLeftOfSecond = Turn(here, after, point) >= 0;
    return Turn(before, here, after) > 0 ? isLeftOfFirst && isLeftOfSecond : isLeftOfFirst || isLeftOfSecond;
}

size_t OutlineFiller::CornerInSight(const Outline& outline, uint32_t point) const {
    const size_t count = outline.size();
    const Vector2 from = points[point];

    // Looks to the right for the first side of the outline that has the point on its inner side.
    size_t seen = count;
    float nearest = std::numeric_limits<float>::max();
    for (size_t i = 0; i < count; ++i) {
        const Vector2 &a = points[outline[i]], &b = points[outline[(i + 1) % count]];
        if (a.y > from.y || b.y < from.y || a.y == b.y) continue;
        const float x = a.x + (b.x - a.x) * (from.y - a.y) / (b.y - a.y);
        if (x >= from.x && x < nearest) {
            nearest = x;
            seen = a.x > b.x ? i : (i + 1) % count;
        }
    }
    if (seen == count) {  // the point isn't inside: the nearest corner has to do
        const auto distance = [&](uint32_t corner) { return glm::distance(points[corner], from); };
        return static_cast<size_t>(std::ranges::min_element(outline, {}, distance) - outline.begin());
    }

    // The far end of that side is in sight unless a corner stands before it; then the flattest such corner is.
    const Vector2 end = points[outline[seen]], wall(nearest, from.y);
    const double orientation = Cross(wall - from, end - from);
    double best = std::numeric_limits<double>::max();
    for (size_t i = 0; i < count; ++i) {
        const Vector2 corner = points[outline[i]];
        if (corner.x < from.x || outline[i] == outline[seen] || !FacesInto(outline, i, point)) continue;
        const double a = Cross(wall - from, corner - from), b = Cross(end - wall, corner - wall),
                     c = Cross(from - end, corner - end);
        const bool isInside = orientation >= 0 ? a >= 0 && b >= 0 && c >= 0 : a <= 0 && b <= 0 && c <= 0;
        if (!isInside) continue;
        const double slope = std::abs(corner.y - from.y) / std::max(corner.x - from.x, 1e-20f);
        if (slope < best) {
            best = slope;
            seen = i;
        }
    }
    return seen;
}

void OutlineFiller::JoinHole(Outline& outline, const Outline& hole) const {
    const size_t corner = CornerInSight(outline, hole[0]);
    Outline way(hole);
    way.push_back(hole[0]);
    way.push_back(outline[corner]);
    outline.insert(outline.begin() + static_cast<ptrdiff_t>(corner) + 1, way.begin(), way.end());
}

}  // namespace Engine
