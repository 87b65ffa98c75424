#pragma once
#include "engine/canvas/CanvasShape.h"
#include "engine/canvas/RectTransform.h"
#include "engine/drawing/Material.h"

namespace Engine {

// Something to see on a canvas: a picture, a text. Each object shows one; what lies over it is a child or comes later.
class Graphic : public Component {
public:
    static void Describe(Describer<Graphic>& type);

    Engine::Colour colour = Engine::Colour::White;
    std::shared_ptr<Material> material;  // without one the picture is shown as it is
    bool catchesTouches = true;          // fingers don't reach what lies behind it

    RectTransform& Rectangle() const { return area ? *area : RectTransform::Of(*this); }

    // How large it would like to be; layouts ask.
    virtual Vector2 PreferredSize() const { return Vector2(0); }

protected:
    // Makes the triangles anew. Called before drawing when the rectangle, the colour or anything marked has changed.
    virtual void Build(CanvasShape& shape) = 0;
    void MarkChanged() { isChanged = true; }
    virtual bool IsOutdated() const { return false; }  // something elsewhere has changed

    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    friend class Canvases;
    void Draw(CanvasPainter& painter, float alpha);

    RectTransform* area = nullptr;
    CanvasShape shape;
    std::vector<CanvasVertex> inWorld;

    // What the triangles were made for.
    bool isChanged = true;
    uint32_t builtShape = 0, builtPose = 0;
    Engine::Colour builtColour;
    float builtAlpha = -1;
};

}  // namespace Engine
