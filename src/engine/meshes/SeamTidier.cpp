/*
 * Removes needless outline points by merging each into a neighbour, in the side faces of both
 * halves at once. Tidy first lists which triangle corners use each seam point, then goes over the
 * outlines until nothing more goes. For each point ShapesNothing picks the candidates, CanMerge
 * tests both halves, and MergeOn then rewrites the triangles. All merges of one Tidy call draw on
 * the same volume allowance.
 */
#include "engine/meshes/SeamTidier.h"

#include <glm/geometric.hpp>

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {

constexpr uint32_t noIndex = CutSeam::none;

// Shares of the mesh's size.
constexpr float tinyEdge = 5e-5f;      // points this near to each other become one
// A mesh of size 2 gets a tolerance of 0.00004 here and 0.0001 for tinyEdge.
constexpr float straightness = 2e-5f;  // points this near to the line between their neighbours go

constexpr double volumeAllowance = 5e-7;  // share of the volume that one cut may shift

}  // namespace

void SeamTidier::Tidy(CutSeam& cutSeam, std::vector<OutlineFiller::Outline>& outlines, float size, double volume) {
    seam = &cutSeam;
    tiny = size * tinyEdge;
    straight = size * straightness;
    allowance = volume * volumeAllowance;

    for (const CutSeam::Side side : CutSeam::bothSides) {
        const std::vector<CutSeam::Triangle>& triangles = seam->sides[side];
        auto& [first, next] = uses[side];
        first.assign(seam->points.size(), noIndex);
        next.resize(triangles.size() * 3);
        // Builds one linked list of uses for each point, with the newest in front. Use 7 is corner
        // 1 of triangle 2. Vertices off the seam have no point and join no list; their next values
        // may be left from an earlier cut, but no list leads to them.
        for (uint32_t use = 0; use < next.size(); ++use) {
            const uint32_t point = seam->pointOf[triangles[use / 3].corners[use % 3]];
            if (point != noIndex) next[use] = std::exchange(first[point], use);
        }
    }
    // The same bytes serve twice: first they count passes, stopping at 2 so that they can't
    // overflow, then they become flags.
    std::vector<uint8_t>& isPassed = isShared;
    isPassed.assign(seam->points.size(), 0);
    for (const OutlineFiller::Outline& outline : outlines) {
        for (const uint32_t point : outline) isPassed[point] += isPassed[point] < 2;
    }
    for (uint8_t& passes : isShared) passes = passes > 1;

    for (OutlineFiller::Outline& outline : outlines) {
        // A point that goes gives its neighbours new neighbours, which may make them needless too,
        // so passes repeat until one removes nothing.
        for (size_t before = 0; outline.size() != before;) {
            before = outline.size();
            TidyOutline(outline);
        }
    }
}

void SeamTidier::TidyOutline(OutlineFiller::Outline& outline) {
    // Points that stay are moved to the front of the same list, so the point before is the last
    // one kept, not the last one read.
    size_t kept = 0;
    for (size_t i = 0; i < outline.size(); ++i) {
        const uint32_t point = outline[i];
        const uint32_t before = kept ? outline[kept - 1] : outline.back();
        const uint32_t after = i + 1 < outline.size() ? outline[i + 1] : outline[0];
        // Counts the kept points and those still to come, this one included. With 5 points, 1 kept
        // and i at 2, that is 1 + 5 - 2 = 4, so this one may go and a triangle remains.
        const size_t left = kept + outline.size() - i;
        if (left > 3 && !isShared[point] && ShapesNothing(point, before, after)) {
            const Vector3& place = seam->points[point];
            // The shorter move is tried first, as it changes less; the other neighbour gets its
            // turn when that is refused.
            const bool isNearerBefore =
                glm::distance(place, seam->points[before]) < glm::distance(place, seam->points[after]);
            const uint32_t nearer = isNearerBefore ? before : after, further = isNearerBefore ? after : before;
            if (Merge(point, nearer) || Merge(point, further)) continue;
        }
        outline[kept++] = point;
    }
    outline.resize(kept);
}

// It almost coincides with a neighbour, or lies on the straight line between both.
bool SeamTidier::ShapesNothing(uint32_t point, uint32_t before, uint32_t after) const {
    const Vector3 toBefore = seam->points[before] - seam->points[point];
    const Vector3 toAfter = seam->points[after] - seam->points[point];
    if (std::min(glm::dot(toBefore, toBefore), glm::dot(toAfter, toAfter)) < tiny * tiny) return true;
    // Both neighbours lie towards the same side, so the point is a sharp corner or the tip of a
    // spike, even if it is close to their line.
    if (glm::dot(toBefore, toAfter) >= 0) return false;
    // The cross product's length is the line's length times the point's distance from it.
    // Comparing squares, with the line's length on both sides, needs neither a root nor a
    // division.
    const Vector3 line = toAfter - toBefore, across = glm::cross(line, toAfter);
    return glm::dot(across, across) < straight * straight * glm::dot(line, line);
}

// Both halves are tested before either is changed, so a refusal leaves the seam and the allowance
// as they were.
bool SeamTidier::Merge(uint32_t point, uint32_t into) {
    double shift = 0;
    for (const CutSeam::Side side : CutSeam::bothSides) {
        if (!CanMerge(side, point, into, shift)) return false;
    }
    if (shift > allowance) return false;
    allowance -= shift;
    for (const CutSeam::Side side : CutSeam::bothSides) MergeOn(side, point, into);
    return true;
}

// Whether the side faces around the point keep their look when it moves along the edge. Adds the volume they shift.
bool SeamTidier::CanMerge(CutSeam::Side side, uint32_t point, uint32_t into, double& shift) const {
    const Vector3 from = seam->points[point], move = seam->points[into] - from;
    const bool isTiny = glm::dot(move, move) < tiny * tiny;
    for (uint32_t use = uses[side].first[point]; use != noIndex; use = uses[side].next[use]) {
        const CutSeam::Triangle& triangle = seam->sides[side][use / 3];
        // Triangles that already touch the target collapse in the merge, so their look doesn't
        // matter.
        if (triangle.subMesh == noIndex || seam->Touches(triangle, into)) continue;
        const Vector3 toB = seam->VertexAt(triangle.corners[(use % 3 + 1) % 3]).position - from;
        const Vector3 toC = seam->VertexAt(triangle.corners[(use % 3 + 2) % 3]).position - from;
        const Vector3 was = glm::cross(toB, toC), is = glm::cross(toB - move, toC - move);
        if (glm::dot(was, is) < 0) return false;  // it would turn over
        // The triangle and the move span a tetrahedron. With legs of 1 at a right angle and a move
        // of 0.06 straight off the face, it holds 1 * 0.06 / 6 = 0.01. Absolute values keep
        // opposite shifts from hiding each other.
        shift += std::abs(glm::dot(move, was)) / 6;
        // A longer move needs a vertex of the same surface at the target, or shading and colour
        // would smear across an edge. A tiny one may do without.
        if (!isTiny && Counterpart(side, triangle.corners[use % 3], point, into) == noIndex) return false;
    }
    return true;
}

// The vertex that stands for this one at the other point, on the same smooth surface; none when there is no such.
uint32_t SeamTidier::Counterpart(CutSeam::Side side, uint32_t vertex, uint32_t point, uint32_t into) const {
    const Vertex& old = seam->VertexAt(vertex);
    uint32_t similar = noIndex;
    // Candidates come from triangles that hold both points. One that uses this very vertex decides
    // at once; otherwise a vertex with equal colour and a normal within about 2.6 degrees will do.
    for (uint32_t use = uses[side].first[point]; use != noIndex; use = uses[side].next[use]) {
        const CutSeam::Triangle& triangle = seam->sides[side][use / 3];
        if (triangle.subMesh == noIndex) continue;
        for (const uint32_t other : triangle.corners) {
            if (seam->pointOf[other] != into) continue;
            const uint32_t here = triangle.corners[use % 3];
            if (here == vertex) return other;
            const Vertex& there = seam->VertexAt(here);
            if (glm::dot(there.normal, old.normal) > 0.999f && there.colour == old.colour) similar = other;
        }
    }
    return similar;
}

void SeamTidier::MergeOn(CutSeam::Side side, uint32_t point, uint32_t into) {
    auto& [first, next] = uses[side];
    std::vector<CutSeam::Triangle>& triangles = seam->sides[side];
    moves.clear();  // all are found before the first is made: the search reads the old corners
    for (uint32_t use = first[point]; use != noIndex; use = next[use]) {
        CutSeam::Triangle& triangle = triangles[use / 3];
        if (triangle.subMesh == noIndex) continue;
        const uint32_t vertex = triangle.corners[use % 3];
        uint32_t counterpart = noIndex;
        if (!seam->Touches(triangle, into)) {
            counterpart = Counterpart(side, vertex, point, into);
            // After CanMerge this happens for tiny moves only: the vertex is copied and entered at
            // the target point.
            if (counterpart == noIndex) counterpart = seam->AddVertex(Vertex(seam->VertexAt(vertex)), into);
        }
        moves.emplace_back(use, counterpart);
    }
    for (const auto& [use, counterpart] : moves) {
        if (counterpart == noIndex) {
            // The triangle is marked, not erased, because the use numbers count on its place in
            // the list.
            triangles[use / 3].subMesh = noIndex;  // nothing is left of it
            continue;
        }
        triangles[use / 3].corners[use % 3] = counterpart;
        // The use joins the target's list, so later merges into or of that point find it. This
        // overwrites its old link, another reason to collect the moves first.
        next[use] = std::exchange(first[into], use);
    }
}

}  // namespace Engine
