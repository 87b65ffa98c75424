/*
 * Keeps the list of enabled cameras and converts points between world, viewport and screen.
 * HalfHeight and Aspect decide how much is seen, and both the projection matrix and
 * ViewportToWorld build on them, so that what is drawn and what is picked agree. View space has z
 * pointing forward, and screen conversions go by way of the viewport.
 */
#include "engine/drawing/Camera.h"

#include "engine/app/Window.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>
#include <cmath>

namespace Engine {

namespace {
// Plain pointers in the order of enabling; OnDisable takes a camera out, and nothing here owns
// them.
std::vector<Camera*> cameras;
}

void Camera::Describe(Describer<Camera>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(Camera, isOrthographic, fieldOfView, orthographicSize, keptAspect, nearPlane, farPlane, viewport,
                  depth, clear, background, makesDepthPicture);
    type.Property<std::vector<Layer>>("layers", &Camera::Layers, &Camera::SetLayers);
}
ENGINE_REGISTER(Camera);

void Camera::OnEnable() { cameras.push_back(this); }
void Camera::OnDisable() { std::erase(cameras, this); }

std::vector<Camera*> Camera::All() {
    // Sorting a copy leaves that order intact, and callers can enable or disable cameras while
    // they walk through the result.
    std::vector<Camera*> sorted = cameras;  // which keeps the order of enabling
    std::ranges::stable_sort(sorted, {}, &Camera::depth);
    return sorted;
}

void Camera::SetSees(Layer layer, bool sees) {
    // Layer 3 gives the mask 8. The mask has 32 bits, so a layer's value must stay below 32.
    const uint32_t bit = 1u << static_cast<int>(layer);
    layers = sees ? layers | bit : layers & ~bit;
}
void Camera::SetLayers(const std::vector<Layer>& only) {
    // The list replaces the whole mask, so an empty one leaves the camera seeing nothing.
    layers = 0;
    for (const Layer layer : only) SetSees(layer, true);
}
std::vector<Layer> Camera::Layers() const {
    std::vector<Layer> seen;
    // Only layers that the enumeration names are listed; other bits of the mask, set by default,
    // don't survive a round trip through SetLayers.
    for (const Layer layer : ValuesOf<Layer>()) {
        if (Sees(layer)) seen.push_back(layer);
    }
    return seen;
}

// A new setting must be added here by hand, as in Describe. The skipped frame is left out, as it
// is passing state.
void Camera::CopySettings(const Camera& from) {
    isOrthographic = from.isOrthographic;
    fieldOfView = from.fieldOfView;
    orthographicSize = from.orthographicSize;
    keptAspect = from.keptAspect;
    nearPlane = from.nearPlane;
    farPlane = from.farPlane;
    viewport = from.viewport;
    depth = from.depth;
    clear = from.clear;
    background = from.background;
    makesDepthPicture = from.makesDepthPicture;
    layers = from.layers;
}

float Camera::Aspect() const {
    const Vector2 size = Vector2(Window::Size()) * Vector2(viewport.z, viewport.w);
    // A window of 1920 by 1080 with a viewport half as wide gives 960 / 1080, about 0.89. Without
    // height it gives 1 instead of dividing by zero.
    return size.y > 0 ? size.x / size.y : 1;
}

// Half the height of what the camera sees at this distance.
float Camera::HalfHeight(float distance) const {
    const float half = isOrthographic ? orthographicSize : distance * std::tan(glm::radians(fieldOfView) * 0.5f);
    // With keptAspect 1.6 on a picture of 0.8 the height doubles, which keeps the width. Wider
    // pictures, or a keptAspect of 0, give the factor 1.
    return half * std::max(1.0f, keptAspect / Aspect());
}

Matrix4 Camera::WorldToView() const {
    const Quaternion turn = glm::conjugate(Pose().Rotation());
    Matrix4 matrix = glm::mat4_cast(turn);
    // Inverts the pose without a general matrix inverse: turn back, then move by the position
    // turned back. The object's scale has no part in it.
    matrix[3] = Vector4(turn * -Pose().Position(), 1);
    return matrix;
}

Matrix4 Camera::Projection() const {
    const float depthRange = farPlane - nearPlane;
    Matrix4 matrix(0);
    // glm matrices are indexed column first, then row. HalfHeight(1) is the slope of the upper
    // edge in perspective; the division by w brings in the real distance.
    matrix[1][1] = 1 / HalfHeight(1);
    matrix[0][0] = matrix[1][1] / Aspect();
    if (isOrthographic) {
        matrix[2][2] = 2 / depthRange;
        matrix[3][2] = -(farPlane + nearPlane) / depthRange;
        matrix[3][3] = 1;
    } else {
        // The near plane ends at depth -1 and the far one at 1: for z = nearPlane the sum is
        // -nearPlane, divided by w = nearPlane. w takes z itself because z points forward.
        matrix[2][2] = (farPlane + nearPlane) / depthRange;
        matrix[3][2] = -2 * farPlane * nearPlane / depthRange;
        matrix[2][3] = 1;
    }
    return matrix;
}

Vector3 Camera::WorldToViewport(const Vector3& point) const {
    const Vector4 seen = WorldToView() * Vector4(point, 1);
    const Vector4 clip = Projection() * seen;
    // In perspective w is 0 for points level with the camera. Behind it w is negative and mirrors
    // x and y, so look at z before using them.
    const float w = clip.w == 0 ? 1e-6f : clip.w;
    return {clip.x / w * 0.5f + 0.5f, clip.y / w * 0.5f + 0.5f, seen.z};
}

Vector3 Camera::ViewportToWorld(const Vector3& point) const {
    // The distance is measured along the camera's forward axis, not along the line to the point,
    // which makes this the inverse of WorldToViewport.
    const float half = HalfHeight(point.z);
    const Vector3 seen((point.x * 2 - 1) * half * Aspect(), (point.y * 2 - 1) * half, point.z);
    return Pose().Position() + Pose().Rotation() * seen;
}

Vector3 Camera::ViewportToScreen(const Vector3& point) const {
    const Vector2 screen(Window::Size());
    // A viewport with left 0.5 and width 0.5 on 1920 pixels puts x = 0.5 at 1440. Points outside
    // the viewport are not clamped.
    return {(viewport.x + point.x * viewport.z) * screen.x, (viewport.y + point.y * viewport.w) * screen.y, point.z};
}

Vector3 Camera::ScreenToViewport(const Vector3& point) const {
    const Vector2 screen(Window::Size());
    return {(point.x / screen.x - viewport.x) / viewport.z, (point.y / screen.y - viewport.y) / viewport.w, point.z};
}

Vector3 Camera::WorldToScreen(const Vector3& point) const { return ViewportToScreen(WorldToViewport(point)); }
Vector3 Camera::ScreenToWorld(const Vector3& point) const { return ViewportToWorld(ScreenToViewport(point)); }

// Begins on the near plane: nothing before it can be seen, so nothing there is touched either.
Ray Camera::ViewportRay(const Vector2& point) const {
    const Vector3 origin = ViewportToWorld(Vector3(point, nearPlane));
    // The second point lies one unit deeper, so the rays spread in perspective and run parallel
    // when orthographic.
    return {origin, glm::normalize(ViewportToWorld(Vector3(point, nearPlane + 1)) - origin)};
}
// The 0 is only a filler: ViewportRay takes x and y and sets its own distances.
Ray Camera::ScreenRay(const Vector2& pixel) const { return ViewportRay(ScreenToViewport(Vector3(pixel, 0))); }

}  // namespace Engine
