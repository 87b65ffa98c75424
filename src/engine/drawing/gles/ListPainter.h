#pragma once
#include "engine/drawing/DrawList.h"
#include "engine/drawing/gles/Card.h"

#include <array>

namespace Engine {

class MaterialState;
struct Program;

// Hands a sorted list to the graphics card: equal things together, and no setting that is there already.
class ListPainter {
public:
    ListPainter();

    // Everything, within this part of the picture: left, bottom, width and height in pixels.
    void Draw(const DrawList& list, const std::array<int, 4>& area);
    // Only the shapes of the solid things, with one program for all.
    void DrawShapes(const DrawList& list, const Program& program);

private:
    void SendPoses(const DrawList& list);
    void SendTriangles(const DrawList& list);
    void DrawSolids(const DrawList& list, const Program* shapesOnly);
    void DrawTransparents(const DrawList& list);
    void DrawMeshes(const DrawList::MeshPart& part, size_t firstPose, size_t count);

    void Use(const MaterialState& material, const Picture* picture);
    void Use(const Program& program);
    void SetReceivesShadows(bool receives);
    void SetMirrored(bool mirrored);
    void SetClip(const DrawList& list, uint32_t clip);

    CardObject poses, vertices, indices, layout;
    std::array<int, 4> area{};

    // What the card is set to.
    const Program* program = nullptr;
    uint32_t material = 0;
    const Picture* picture = nullptr;
    int receivesShadows = -1;
    bool isMirrored = false;
    uint32_t clip = 0;

    std::vector<DrawList::Pose> orderedPoses;
    std::vector<uint32_t> orderedIndices;
};

}  // namespace Engine
