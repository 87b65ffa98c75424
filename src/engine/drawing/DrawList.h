#pragma once
#include "engine/drawing/CanvasPainter.h"
#include "engine/maths/Geometry.h"

#include <array>
#include <span>
#include <vector>

namespace Engine {

class Material;
class Mesh;
class Renderable;

// From where the scene is drawn: a camera, or the sun for its shadows.
struct View {
    Matrix4 worldToClip{1};
    Vector3 position{0}, right = Direction::Right, up = Direction::Up, forward = Direction::Forward;
    std::array<Plane, 6> sides;  // looking inwards

    View() = default;
    View(const Matrix4& worldToClip, const Vector3& position, const Quaternion& rotation);

    bool Sees(const Bounds& bounds) const;
    float Distance(const Vector3& point) const { return glm::dot(point - position, forward); }
};

// What one view is about to show. Renderables and canvases add to it, then it is sorted: solid things in groups that
// the graphics card can take together, the near ones first; transparent ones by layer, order and distance, the far
// ones first.
class DrawList final : public CanvasPainter {
public:
    const View& Eye() const { return view; }

    // A mesh as it is, with the renderable's materials.
    void Add(const Renderable& by, const Mesh& mesh, const Matrix4& pose);

    // Triangles made for this view, in the world, with the renderable's material. Without one the picture is shown as
    // it is; `glows` adds its light to what is there. They stand where `middle` is.
    void Add(const Renderable& by, std::span<const CanvasVertex> vertices, std::span<const uint16_t> indices,
             const Picture* picture, const Vector3& middle, bool glows = false);

    // Canvases
    void Draw(std::span<const CanvasVertex> vertices, std::span<const uint16_t> indices, const Picture* picture,
              const Material* material) override;
    void SetOrder(int sortingLayer, int sortingOrder) override;
    void SetClip(const Vector4* minAndMax) override;

    // Empties it for another view. Nothing that it refers to may change until it was drawn.
    void Begin(const View& newView);
    void Sort();

    // The sorted list, for whoever draws it.
    using Pose = std::array<Vector4, 3>;  // the rows of an affine matrix
    struct MeshPart {
        const Mesh* mesh;
        const Material* material;
        uint32_t subMesh;
        uint32_t pose;
        bool isMirrored, receivesShadows;
    };
    struct TrianglePart {
        const Material* material;
        const Picture* picture;
        uint32_t firstIndex, indexCount;
        uint32_t clip;  // 0 is none
    };
    struct Entry {  // of the transparent things
        int layer, order;
        float distance;
        uint32_t position;  // when it was added
        bool isMesh;
        uint32_t part;
    };
    const std::vector<uint32_t>& Solids() const { return solids; }  // positions in MeshParts
    const std::vector<Entry>& Transparents() const { return transparents; }
    const std::vector<MeshPart>& MeshParts() const { return meshParts; }
    const std::vector<TrianglePart>& TriangleParts() const { return triangleParts; }
    const std::vector<Pose>& Poses() const { return poses; }
    const std::vector<CanvasVertex>& Vertices() const { return vertices; }
    const std::vector<uint32_t>& Indices() const { return indices; }
    const Vector4& Clip(uint32_t number) const { return clips[number - 1]; }

private:
    void AddTriangles(std::span<const CanvasVertex> newVertices, std::span<const uint16_t> newIndices,
                      const Material& material, const Picture* picture);
    void AddTransparent(int layer, int order, float distance, bool isMesh, size_t part);

    View view;
    std::vector<uint32_t> solids;
    std::vector<std::pair<uint64_t, uint32_t>> solidKeys;
    std::vector<Entry> transparents;
    std::vector<MeshPart> meshParts;
    std::vector<TrianglePart> triangleParts;
    std::vector<Pose> poses;
    std::vector<CanvasVertex> vertices;
    std::vector<uint32_t> indices;
    std::vector<Vector4> clips;
    uint32_t clip = 0;
    int canvasLayer = 0, canvasOrder = 0;
    float canvasDistance = 0;
    bool isCanvasNew = true;
};

}  // namespace Engine
