#include "engine/canvas/Graphic.h"

#include "engine/core/Log.h"

namespace Engine {

void Graphic::Describe(Describer<Graphic>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(Graphic, colour, material, catchesTouches);
}

void Graphic::OnWake() { area = &RectTransform::Of(*this); }

void Graphic::OnEnable() {
    RectTransform& rect = Rectangle();
    if (rect.graphic && rect.graphic != this) Log::Warning("Only one graphic can be shown here.", this);
    rect.graphic = this;
}

void Graphic::OnDisable() {
    if (area && area->graphic == this) area->graphic = nullptr;
}

void Graphic::Draw(CanvasPainter& painter, float alpha) {
    const bool hasNewShape =
        isChanged || builtShape != area->ShapeVersion() || !(builtColour == colour) || IsOutdated();
    if (hasNewShape) {
        shape.Clear();
        Build(shape);
        isChanged = false;
        builtShape = area->ShapeVersion();
        builtColour = colour;
    }
    if (shape.indices.empty()) return;

    if (const uint32_t pose = area->PoseVersion(); hasNewShape || builtPose != pose || builtAlpha != alpha) {
        const Matrix4& toWorld = area->LocalToWorld();
        inWorld = shape.vertices;
        for (CanvasVertex& vertex : inWorld) {
            vertex.position = toWorld * Vector4(vertex.position, 1);
            vertex.colour.w *= alpha;
        }
        builtPose = pose;
        builtAlpha = alpha;
    }
    painter.Draw(inWorld, shape.indices, shape.picture.get(), material ? material.get() : shape.material.get());
}

}  // namespace Engine
