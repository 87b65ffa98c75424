/*
 * Cancels edges that meet their opposites and chains the remaining ones into outlines. The edges
 * that leave a point form a linked list, from firstEdge on through next, and walking an outline
 * unlinks the edges it uses. Start comes first, then the AddEdge calls, then TakeOutlines, which
 * empties the lists.
 */
#include "engine/meshes/OutlineFinder.h"

#include <glm/geometric.hpp>
#include <glm/gtc/constants.hpp>

#include <cmath>

namespace Engine {

namespace {

constexpr uint32_t noEdge = ~0u;

}  // namespace

// Keeps the address of the points, so they must stay alive until TakeOutlines is done.
void OutlineFinder::Start(const std::vector<Vector2>& flatPoints) {
    points = &flatPoints;
    edges.clear();
    firstEdge.assign(points->size(), noEdge);
}

void OutlineFinder::AddEdge(uint32_t from, uint32_t to) {
    if (from == to) return;
    // Follows the link rather than the edge, so that unlinking the first edge works like unlinking
    // a later one. One call cancels one opposite at most.
    for (uint32_t* link = &firstEdge[to]; *link != noEdge; link = &edges[*link].next) {
        if (edges[*link].to == from) {
            *link = edges[*link].next;
            return;
        }
    }
    edges.push_back({to, firstEdge[from]});
    firstEdge[from] = static_cast<uint32_t>(edges.size() - 1);
}

void OutlineFinder::TakeOutlines(std::vector<OutlineFiller::Outline>& outlines) {
    outlines.clear();
    for (uint32_t start = 0; start < firstEdge.size(); ++start) {
        while (firstEdge[start] != noEdge) {
            OutlineFiller::Outline& outline = outlines.emplace_back();
            uint32_t last = noEdge, at = start;
            do {
                outline.push_back(at);
                const uint32_t next = TakeEdge(at, last);
                last = at;
                at = next;
            } while (at != noEdge && at != start);
            if (outline.size() < 3) outlines.pop_back();  // a loose end: the mesh was open before
        }
    }
}

// Where there is a choice, the sharpest way round to the left stays on the edge of the same face.
uint32_t OutlineFinder::TakeEdge(uint32_t from, uint32_t cameFrom) {
    uint32_t* taken = &firstEdge[from];
    if (*taken == noEdge) return noEdge;
    if (cameFrom != noEdge && edges[*taken].next != noEdge) {
        const Vector2 here = (*points)[from], back = (*points)[cameFrom] - here;
        float sharpest = 10;
        for (uint32_t* link = &firstEdge[from]; *link != noEdge; link = &edges[*link].next) {
            const Vector2 way = (*points)[edges[*link].to] - here;
            // The clockwise angle from the way back: for a walk that comes from the west, north
            // gives 90 degrees, east 180 and south 270. Straight back gives 0, which becomes 360
            // and so the last choice.
            float angle = std::atan2(back.y * way.x - back.x * way.y, glm::dot(back, way));
            if (angle <= 0) angle += glm::two_pi<float>();
            if (angle < sharpest) {
                sharpest = angle;
                taken = link;
            }
        }
    }
    const Edge edge = edges[*taken];
    *taken = edge.next;
    return edge.to;
}

}  // namespace Engine
