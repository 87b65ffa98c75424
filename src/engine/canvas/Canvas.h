#pragma once
#include "engine/canvas/RectTransform.h"
#include "engine/maths/Geometry.h"

#include <optional>

namespace Engine {

class Camera;

ENGINE_ENUM(CanvasPlace, int, InFrontOfCamera = 0, InWorld)

// Where graphics are drawn: everything below its object.
//
// It stands in front of a camera, filling its view, or anywhere in the world. Canvases are drawn by sorting layer, then
// by order, then as they come in the scene; one inside another is part of it unless it overrides the sorting.
class Canvas final : public Component {
public:
    static void Describe(Describer<Canvas>& type);

    CanvasPlace place = CanvasPlace::InFrontOfCamera;
    Ref<Camera> camera;   // who shows it; without one, the last camera that sees its layer
    float distance = 10;  // in front of the camera

    bool overridesSorting = false;  // matters only inside another canvas
    int sortingLayer = 0;
    int sortingOrder = 0;

    // The outermost canvas that this one is part of.
    Canvas& Root();
    static Canvas* Above(const Transform& pose);  // the nearest one, itself included; null off any canvas

    // The camera that shows it while that is enabled; null when there is none.
    const Camera* ShownBy();

    float PixelsPerUnit();  // how fine its text must be
    Rect ScreenArea();      // in pixels: what its camera draws on, or the whole screen

    // Takes its place in front of the camera. Happens by itself before touches are looked at and before drawing.
    void Place();

    // The ray under a pixel of the screen, and where it meets a rectangle, in that rectangle's space.
    Ray RayUnder(const Vector2& pixel);
    static std::optional<Vector2> Meet(const Ray& ray, const RectTransform& area);
    static std::optional<Vector2> PointUnder(const Vector2& pixel, const RectTransform& area);

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnDestroy() override;

    struct Placement {
        Vector3 position{0};
        Quaternion rotation{1, 0, 0, 0};
        float scale = 0;
        uint32_t parentPose = 0;
        bool operator==(const Placement&) const = default;
    };
    Placement placed;
    float pixelsPerUnit = 1;
};

// Lets screens be designed for one size of phone: its canvas measures as many units.
class CanvasScaler final : public Component {
public:
    static void Describe(Describer<CanvasScaler>& type);

    Vector2 referenceSize{1080, 1920};
    float match = 0;  // which side fits exactly: 0 the width, 1 the height

    float PixelsPerUnit(const Vector2& screenSize) const;
};

}  // namespace Engine
