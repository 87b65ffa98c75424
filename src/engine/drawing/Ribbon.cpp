/*
 * Turns a row of points into a strip of triangles that faces the camera. Trails gather their
 * points over time in OnLateUpdate, lines take given ones into the world, and both end in
 * ShowBand. It measures the whole length first, since width, colours and picture go by a point's
 * share of it.
 */
#include "engine/drawing/Ribbon.h"

#include "engine/drawing/DrawList.h"
#include "engine/loop/Time.h"
#include "engine/maths/Rotation.h"

#include <algorithm>

namespace Engine {

void Ribbon::Describe(Describer<Ribbon>& type) {
    type.Base<Renderable>();
    ENGINE_FIELDS(Ribbon, width, widthAlong, startColour, endColour, gradient, picture, glows);
}

void Ribbon::ShowBand(DrawList& list, const std::vector<Vector3>& points) {
    const size_t count = std::min<size_t>(points.size(), 30000);  // two vertices each, in 16 bits
    if (count < 2) return;
    float length = 0;
    Bounds bounds;
    bounds.Add(points[0]);
    for (size_t i = 1; i < count; ++i) {
        length += glm::distance(points[i - 1], points[i]);
        bounds.Add(points[i]);
    }
    // The shares are divided by this length, so points all in one place end here.
    if (length <= 0) return;
    bounds.min -= width;
    bounds.max += width;
    if (!list.Eye().Sees(bounds)) return;

    vertices.clear();
    indices.clear();
    float way = 0;
    Vector3 side(0);
    for (size_t i = 0; i < count; ++i) {
        if (i) way += glm::distance(points[i - 1], points[i]);
        const float along = way / length;
        // From the point before to the one after, so that the two pieces meeting here share an
        // edge; the ends have one neighbour.
        const Vector3 ahead = points[std::min(i + 1, count - 1)] - points[i ? i - 1 : 0];
        // Where the band runs straight at the viewer it keeps the side that it had.
        const Vector3 turned = Normalise(glm::cross(ahead, list.Eye().position - points[i]));
        if (turned != Vector3(0)) side = turned;
        const Vector3 half = side * (width * 0.5f * (widthAlong.Keys().empty() ? 1 : widthAlong.At(along)));
        const Vector4 colour = ToVector(Lerp(startColour, endColour, along) * gradient.At(along));
        vertices.push_back({points[i] - half, {along, 0}, colour});
        vertices.push_back({points[i] + half, {along, 1}, colour});
        if (!i) continue;
        const auto last = static_cast<uint16_t>(i * 2);
        // Two triangles join this pair of vertices to the pair before: for i = 1 they are 0 1 2
        // and 2 1 3.
        for (const int corner : {last - 2, last - 1, +last, +last, last - 1, last + 1}) {
            indices.push_back(static_cast<uint16_t>(corner));
        }
    }
    list.Add(*this, vertices, indices, picture.get(), bounds.Centre(), glows);
}

void TrailRenderer::Describe(Describer<TrailRenderer>& type) {
    type.Base<Ribbon>();
    ENGINE_FIELDS(TrailRenderer, seconds, minStep, isEmitting);
}
ENGINE_REGISTER(TrailRenderer);

void TrailRenderer::OnLateUpdate() {
    // Marks age alike and new ones go in front, so the oldest are at the back.
    for (Mark& mark : marks) mark.age += Time::Delta();
    while (!marks.empty() && marks.back().age > seconds) marks.pop_back();
    if (!isEmitting) return;
    const Vector3 here = Pose().Position();
    if (marks.empty() || glm::distance(marks.front().position, here) >= minStep) marks.insert(marks.begin(), {here, 0});
}

void TrailRenderer::Show(DrawList& list) {
    points.clear();
    if (isEmitting) points.push_back(Pose().Position());  // it may have moved since
    for (const Mark& mark : marks) {
        // A mark just set may lie where the object is; doubled, that point would give the band's
        // start no direction.
        if (points.empty() || mark.position != points.back()) points.push_back(mark.position);
    }
    ShowBand(list, points);
}

void LineRenderer::Describe(Describer<LineRenderer>& type) {
    type.Base<Ribbon>();
    ENGINE_FIELDS(LineRenderer, points, isInWorld, isLoop);
}
ENGINE_REGISTER(LineRenderer);

void LineRenderer::Show(DrawList& list) {
    worldPoints = points;
    if (!isInWorld) {
        for (Vector3& point : worldPoints) point = Pose().PointToWorld(point);
    }
    // Already in world space: three points become four, and the way back counts towards the
    // length.
    if (isLoop && !points.empty()) worldPoints.push_back(worldPoints.front());
    ShowBand(list, worldPoints);
}

}  // namespace Engine
