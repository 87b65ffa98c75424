#pragma once
#include "engine/drawing/CanvasPainter.h"
#include "engine/drawing/Picture.h"
#include "engine/drawing/Renderable.h"
#include "engine/maths/Curve.h"

#include <vector>

namespace Engine {

// A band through points that turns towards the camera: what trails and lines have in common.
class Ribbon : public Renderable {
public:
    static void Describe(Describer<Ribbon>& type);

    float width = 0.5f;
    Curve widthAlong;  // share of the width from start (0) to end (1); without keys it stays
    Colour startColour = Colour::White, endColour = Colour::White;
    Gradient gradient;                 // tints them from start (0) to end (1); without keys they stay
    std::shared_ptr<Picture> picture;  // along the whole band, its left edge at the start
    bool glows = false;                // adds its light to what is behind

protected:
    void ShowBand(DrawList& list, const std::vector<Vector3>& points);

private:
    std::vector<CanvasVertex> vertices;
    std::vector<uint16_t> indices;
};

// Marks the way that its object came, such as a shot's tail. It starts at the object.
class TrailRenderer final : public Ribbon {
public:
    static void Describe(Describer<TrailRenderer>& type);

    float seconds = 0.5f;    // how long the way stays
    float minStep = 0.05f;   // of the way between two points
    bool isEmitting = true;  // off: the way so far fades

    void Clear() { marks.clear(); }

private:
    void OnLateUpdate() override;
    void OnHide() override { Clear(); }
    void Show(DrawList& list) override;

    struct Mark {
        Vector3 position;
        float age;
    };
    std::vector<Mark> marks;  // the newest first
    std::vector<Vector3> points;
};

// A line through given points.
class LineRenderer final : public Ribbon {
public:
    static void Describe(Describer<LineRenderer>& type);

    std::vector<Vector3> points;
    bool isInWorld = true;  // the points; otherwise they follow the object
    bool isLoop = false;

private:
    void Show(DrawList& list) override;

    std::vector<Vector3> worldPoints;
};

}  // namespace Engine
