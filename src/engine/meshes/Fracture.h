#pragma once
#include "engine/maths/Geometry.h"
#include "engine/scene/Component.h"
#include "engine/tasks/Task.h"

#include <optional>

namespace Engine {

class Material;
class Mesh;
class MeshHolder;

// A thing that can break: the mesh of this object, or else the first below it. The pieces come from the template, or
// are cut from the mesh, the same ones in every run. A worker does that from the moment when this wakes.
class Fracture final : public Component {
public:
    static void Describe(Describer<Fracture>& type);

    struct Result {
        bool isComplete = true;       // breaking is done when Break returns
        Ref<SceneObject> piecesRoot;  // a child of this object; its own children are the pieces, each with a Body
        Bounds bounds;                // of the whole mesh, in the space of the pieces' root
    };

    // Puts the pieces in the place of the mesh. Its renderer is switched off, and so are the colliders beside it and
    // those of this object. Broken again, it gives the same pieces. None when there is no mesh to break.
    std::optional<Result> Break();

    // Null before the first break.
    SceneObject* PiecesRoot() const { return result.piecesRoot.Get(); }

protected:
    void OnWake() override;

private:
    void CheckPieceCount();
    struct Piece {
        std::shared_ptr<const Mesh> mesh;  // around its own centre
        Vector3 centre{0};                 // in the space of the whole mesh
    };
    using Pieces = std::shared_ptr<const std::vector<Piece>>;

    const MeshHolder* Whole() const;
    std::vector<std::shared_ptr<Material>> PieceMaterials(const MeshHolder& whole) const;
    Task<Pieces> PiecesOf(const MeshHolder& whole) const;

    std::vector<std::shared_ptr<const Mesh>> storedPieces;  // in the space of the whole mesh
    int pieceCount = 12;                                    // how many to cut when none are stored
    float pieceMass = 1;
    // How the broken faces look; none: as the mesh does. Their colours tell the shader where in the whole they were:
    // red, green and blue go from 0 to 1 along its x, y and z.
    std::shared_ptr<Material> innerMaterial;

    std::optional<Task<Pieces>> pieces;
    Result result;
};

}  // namespace Engine
