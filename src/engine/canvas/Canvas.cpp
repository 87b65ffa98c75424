#include "engine/canvas/Canvas.h"

#include "engine/app/Window.h"
#include "engine/canvas/Canvases.h"
#include "engine/drawing/Camera.h"

#include <cmath>

namespace Engine {

void Canvas::Describe(Describer<Canvas>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(Canvas, place, camera, distance, overridesSorting, sortingLayer, sortingOrder);
}
ENGINE_REGISTER(Canvas);

void CanvasScaler::Describe(Describer<CanvasScaler>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(CanvasScaler, referenceSize, match);
}
ENGINE_REGISTER(CanvasScaler);

// Blends on a logarithmic scale: between half and twice as large lies the same size.
float CanvasScaler::PixelsPerUnit(const Vector2& screenSize) const {
    const Vector2 powers = glm::log2(screenSize / referenceSize);
    return std::exp2(glm::mix(powers.x, powers.y, match));
}

void Canvas::OnWake() { RectTransform::Of(*this).canvas = this; }
void Canvas::OnDestroy() { RectTransform::Of(*this).canvas = nullptr; }

void Canvas::OnEnable() {
    Canvases::Add(*this);
    // What is below wakes after this and may ask for its size.
    if (&Root() == this) Place();
}

void Canvas::OnDisable() { Canvases::Remove(*this); }

Canvas* Canvas::Above(const Transform& pose) {
    for (const Transform* level = &pose; level; level = level->Parent()) {
        const auto* rect = RectTransform::From(level);
        if (rect && rect->canvas) return rect->canvas;
    }
    return nullptr;
}

Canvas& Canvas::Root() {
    Canvas* root = this;
    while (const Transform* parent = root->Pose().Parent()) {
        Canvas* above = Above(*parent);
        if (!above) break;
        root = above;
    }
    return *root;
}

const Camera* Canvas::ShownBy() {
    Canvas& root = Root();
    if (root.place == CanvasPlace::InFrontOfCamera) {
        if (const Camera* own = root.camera.Get()) return own;
    }
    const std::vector<Camera*> cameras = Camera::All();
    for (size_t i = cameras.size(); i-- > 0;) {
        if (cameras[i]->Sees(root.Owner().Layer())) return cameras[i];
    }
    return nullptr;
}

float Canvas::PixelsPerUnit() { return Root().pixelsPerUnit; }

Rect Canvas::ScreenArea() {
    if (const Camera* camera = ShownBy()) {
        return {Vector2(camera->ViewportToScreen({0, 0, 1})), Vector2(camera->ViewportToScreen({1, 1, 1}))};
    }
    return {Vector2(0), Window::Size()};
}

void Canvas::Place() {
    if (place == CanvasPlace::InWorld) return;
    const Rect screen = ScreenArea();
    const CanvasScaler* scaler = Get<CanvasScaler>();
    pixelsPerUnit = scaler && scaler->Enabled() ? scaler->PixelsPerUnit(screen.Size()) : 1;
    RectTransform& rect = RectTransform::Of(*this);
    rect.SetSize(screen.Size() / pixelsPerUnit);

    // Without any camera a unit of the world counts as a pixel, so that touches find their way all the same.
    Vector3 position(screen.At(rect.Pivot()), 0);
    Quaternion rotation{1, 0, 0, 0};
    float height = screen.Height();
    if (const Camera* camera = ShownBy()) {
        position = camera->ViewportToWorld({rect.Pivot(), distance});
        rotation = camera->Pose().Rotation();
        height = glm::distance(camera->ViewportToWorld({0, 0, distance}), camera->ViewportToWorld({0, 1, distance}));
    }
    const float scale = height / rect.Size().y;
    const Transform* parent = rect.Parent();

    // Whoever moves makes everything below compute its corners anew, so stay where nothing changed.
    const Placement wanted{position, rotation, scale, parent ? parent->PoseVersion() : 0};
    if (placed == wanted) return;
    placed = wanted;
    rect.SetPositionAndRotation(position, rotation);
    rect.SetLocalScale(parent ? scale / parent->WorldScale() : Vector3(scale));
}

Ray Canvas::RayUnder(const Vector2& pixel) {
    if (const Camera* camera = ShownBy()) return camera->ScreenRay(pixel);
    return {Vector3(pixel, -1), Direction::Forward};
}

std::optional<Vector2> Canvas::PointUnder(const Vector2& pixel, const RectTransform& area) {
    Canvas* canvas = Above(area);
    return canvas ? Meet(canvas->RayUnder(pixel), area) : std::nullopt;
}

std::optional<Vector2> Canvas::Meet(const Ray& ray, const RectTransform& area) {
    const Matrix4& toWorld = area.LocalToWorld();
    const Vector3 right = toWorld[0], up = toWorld[1], origin = toWorld[3];
    const Vector3 normal = glm::cross(right, up);
    const float approach = glm::dot(ray.direction, normal);
    if (approach == 0) return std::nullopt;  // seen from its edge, or still growing from nothing
    const float distance = glm::dot(origin - ray.origin, normal) / approach;
    if (!(distance >= 0)) return std::nullopt;
    const Vector3 point = ray.At(distance) - origin;
    // The axes need not stand upright on each other where something turned lies in something stretched.
    const float squared = glm::dot(normal, normal);
    return Vector2(glm::dot(glm::cross(point, up), normal), glm::dot(glm::cross(right, point), normal)) / squared;
}

}  // namespace Engine
