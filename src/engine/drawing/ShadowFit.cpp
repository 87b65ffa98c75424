#include "engine/drawing/ShadowFit.h"

#include "engine/drawing/Camera.h"
#include "engine/drawing/DirectionalLight.h"
#include "engine/drawing/Renderable.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {

constexpr float smallestMap = 22;
constexpr float longestShadow = 12;  // longer ones may begin suddenly at the picture's edge

// Sizes go in steps and places by whole pixels of the map: shadow edges would crawl otherwise.
// A small room gets a wide map all the same: over many fine pixels the wide edges would fall apart into steps.
float StepUp(float size) { return std::exp2(std::ceil(std::log2(std::max(size, smallestMap)) * 4) / 4); }

// Whether the box is in the picture anywhere on its way.
bool SeesAlong(const View& eye, const Bounds& bounds, const Vector3& way) {
    const Vector3 centre = bounds.Centre(), half = bounds.Size() * 0.5f;
    return std::ranges::all_of(eye.sides, [&](const Plane& side) {
        const float nearer = std::max(glm::dot(side.normal, way), 0.0f);
        return side.Distance(centre) + glm::dot(glm::abs(side.normal), half) + nearer >= 0;
    });
}

}  // namespace

bool ShadowFit::Fit(const Camera& camera, const View& eye, const DirectionalLight& light, int pixels) {
    const Quaternion rotation = light.Pose().Rotation();
    const Vector3 right = rotation * Direction::Right, up = rotation * Direction::Up,
                  forward = rotation * Direction::Forward;
    const auto toLight = glm::transpose(glm::mat3(right, up, forward));

    float lowest = INFINITY;  // no shadow falls on anything below this height
    near.clear();
    for (Renderable* renderable : Renderable::All()) {
        const Bounds bounds = renderable->WorldBounds();
        if (bounds.IsEmpty()) continue;
        lowest = std::min(lowest, bounds.min.y);
        if (!renderable->CastsShadows() || !camera.Sees(renderable->Owner().Layer())) continue;
        const float reach = glm::length(bounds.Size()) * 0.5f;
        if (glm::distance(bounds.Centre(), eye.position) - reach > light.shadowDistance) continue;
        near.emplace_back(renderable, bounds);
    }

    casters.clear();
    Bounds room;  // in the light's own directions
    for (const auto& [renderable, bounds] : near) {
        const float toFloor = forward.y < 0 ? (lowest - bounds.max.y) / forward.y : longestShadow;
        if (!SeesAlong(eye, bounds, forward * std::min(toFloor, longestShadow))) continue;
        casters.push_back(renderable);
        room.Add(bounds.Transformed(Matrix4(toLight)));
    }
    if (casters.empty()) return false;

    // A margin for the widest edge that a shadow can have.
    size = room.Size() + Vector3(2, 2, 0.2f);
    size.x = StepUp(size.x);
    size.y = StepUp(size.y);
    Vector3 low = room.Centre() - size * 0.5f;
    for (int axis = 0; axis < 2; ++axis) {
        const float pixel = size[axis] / static_cast<float>(pixels);
        low[axis] = std::floor(low[axis] / pixel) * pixel;
    }

    const Vector3 scale = 1.0f / size;
    worldToMap = Matrix4(Vector4(scale, 0) * Vector4(toLight[0], 0), Vector4(scale, 0) * Vector4(toLight[1], 0),
                         Vector4(scale, 0) * Vector4(toLight[2], 0), Vector4(-low * scale, 1));
    const Matrix4 mapToClip(Vector4(2, 0, 0, 0), Vector4(0, 2, 0, 0), Vector4(0, 0, 2, 0), Vector4(-1, -1, -1, 1));
    const Vector3 origin = right * low.x + up * low.y + forward * low.z;
    view = View(mapToClip * worldToMap, origin, rotation);
    return true;
}

}  // namespace Engine
