/*
 * Turns one mesh into loose pieces, in two stages. On waking, PiecesOf has a worker cut the mesh
 * or take the stored pieces, move each to its own origin and note its centre. Break then takes
 * that result, builds an object with a body for each piece, and switches off the renderer and
 * colliders of the whole. Cut pieces are shared between components through a list that goes by
 * mesh, count and inner part.
 */
#include "engine/meshes/Fracture.h"

#include "engine/core/Run.h"
#include "engine/drawing/Renderable.h"
#include "engine/maths/Random.h"
#include "engine/maths/Rotation.h"
#include "engine/meshes/MeshCutter.h"
#include "engine/meshes/MeshHolder.h"
#include "engine/meshes/MeshVolume.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/physics/MeshHull.h"
#include "engine/scene/SceneObject.h"
#include "engine/tasks/Waiting.h"

#include <algorithm>

namespace Engine {

namespace {

uint64_t SeedFrom(const std::string& name) {
    uint64_t seed = 14695981039346656037u;  // FNV-1a
    // Through unsigned char, since plain char is signed on some platforms and letters beyond ASCII
    // would then give other seeds.
    for (const char letter : name) seed = (seed ^ static_cast<unsigned char>(letter)) * 1099511628211u;
    return seed;
}

// Halves the largest piece again and again, so that all end up about equally large.
std::vector<std::shared_ptr<const Mesh>> CutToPieces(const std::shared_ptr<const Mesh>& whole, size_t count,
                                                     size_t innerPart) {
    struct Chunk {
        std::shared_ptr<const Mesh> mesh;
        float volume;
    };
    const auto chunkOf = [](const std::shared_ptr<Mesh>& mesh) { return Chunk{mesh, MeshVolume::Calculate(*mesh)}; };
    // The whole is the largest as long as it is alone, so its volume needn't be known.
    std::vector<Chunk> chunks{{whole, 0}};
    Random random(SeedFrom(whole->Name()));
    MeshCutter cutter;
    // A failed cut uses up an attempt and the next one tries another plane, so there can be fewer
    // pieces than asked. Twelve pieces take 11 cuts out of 48 attempts.
    for (size_t attempts = count * 4; chunks.size() < count && attempts > 0; --attempts) {
        const auto largest = std::ranges::max_element(chunks, {}, &Chunk::volume);
        const Bounds& bounds = largest->mesh->LocalBounds();
        // Leans towards the longest way, so that long chunks break across.
        const Vector3 normal = Normalise(bounds.Size() * random.OnUnitSphere());
        // At most 0.15 of each side away from the middle of the box.
        const Vector3 point = bounds.Centre() + bounds.Size() * random.InUnitSphere() * 0.15f;
        if (cutter.Cut(*largest->mesh, {normal, point}, innerPart) != MeshCutter::Result::Cut) continue;
        *largest = chunkOf(cutter.negative.mesh);
        // Only after `*largest` was replaced: adding can move the list and leave `largest`
        // dangling.
        chunks.push_back(chunkOf(cutter.positive.mesh));
    }
    std::vector<std::shared_ptr<const Mesh>> pieces;
    for (const Chunk& chunk : chunks) pieces.push_back(chunk.mesh);
    return pieces;
}

// The same mesh moved so that its middle is the origin: a piece turns about itself. It flies, so what the floor shaded
// lies open. A part of its own for the broken faces (0: none) gets the colours that Fracture.h tells of.
std::shared_ptr<const Mesh> ToPiece(const Mesh& mesh, const Bounds& whole, size_t innerPart) {
    constexpr uint16_t full = 65535, darkest = 0.7f * full;
    std::vector<Vertex> vertices = mesh.Vertices();
    if (innerPart > 0 && innerPart < mesh.SubMeshCount()) {
        for (const uint32_t corner : mesh.SubMesh(innerPart)) {
            // Needs positions in the space of the whole, so it comes before the shift below. With
            // the whole from -1 to 3 along x, a corner at 0 gets 0.25 and a red of 16383. The
            // lower limit keeps a flat side from dividing by zero.
            const Vector3 within = (vertices[corner].position - whole.min) / glm::max(whole.Size(), Vector3(1e-6f));
            const auto share = glm::clamp(within, 0.0f, 1.0f) * static_cast<float>(full);
            vertices[corner].colour = {static_cast<uint16_t>(share.x), static_cast<uint16_t>(share.y),
                                       static_cast<uint16_t>(share.z)};
        }
    }
    for (Vertex& vertex : vertices) {
        vertex.position -= mesh.LocalBounds().Centre();
        vertex.colour.shade = std::max(vertex.colour.shade, darkest);
    }
    std::vector<Mesh::Triangles> subMeshes;
    for (size_t i = 0; i < mesh.SubMeshCount(); ++i) subMeshes.push_back(mesh.SubMesh(i));
    return std::make_shared<Mesh>(std::move(vertices), std::move(subMeshes));
}

}  // namespace

void Fracture::Describe(Describer<Fracture>& type) {
    type.Base<Component>();
    type.Field("pieces", &Fracture::storedPieces);
    ENGINE_FIELDS(Fracture, pieceCount, pieceMass, innerMaterial);
    type.AfterLoading(&Fracture::CheckPieceCount);
}

void Fracture::CheckPieceCount() {
    constexpr int mostPieces = 200;  // cutting more would take longer than a level lasts
    // Counts below 1 pass here; PiecesOf raises them to 1.
    if (pieceCount > mostPieces) throw FormatError("pieceCount can't be more than " + std::to_string(mostPieces) + ".");
}
ENGINE_REGISTER(Fracture);

void Fracture::OnWake() {
    if (const MeshHolder* whole = Whole()) pieces = PiecesOf(*whole);
}

const MeshHolder* Fracture::Whole() const {
    const auto* whole = GetBelow<MeshHolder>();
    return whole && whole->GetMesh() ? whole : nullptr;
}

// Things that look the same break the same, so they share their pieces for as long as the mesh is there.
Task<Fracture::Pieces> Fracture::PiecesOf(const MeshHolder& whole) const {
    struct Known {
        std::weak_ptr<const Mesh> mesh;
        int pieceCount;
        size_t innerPart;
        Task<Pieces> pieces;
    };
    static Engine::PerRun<std::vector<Known>> knownOfRun;
    std::vector<Known>& known = *knownOfRun;

    const std::shared_ptr<const Mesh>& mesh = whole.GetMesh();
    // PieceMaterials puts the inner material last, so its position is also the number of the part
    // for the broken faces.
    const size_t innerPart = innerMaterial ? PieceMaterials(whole).size() - 1 : 0;
    std::erase_if(known, [](const Known& one) { return one.mesh.expired(); });
    for (const Known& one : known) {
        const bool isSame = one.mesh.lock() == mesh && one.pieceCount == pieceCount && one.innerPart == innerPart;
        // Stored pieces aren't compared, so a component that has its own neither takes from the
        // list nor adds to it.
        if (isSame && storedPieces.empty()) return one.pieces;
    }

    // Captures copies and not `this`, as the component may be gone before the worker is done.
    const auto make = [mesh, innerPart, stored = storedPieces, count = static_cast<size_t>(std::max(pieceCount, 1))] {
        auto made = std::make_shared<std::vector<Piece>>();
        for (const auto& piece : stored.empty() ? CutToPieces(mesh, count, innerPart) : stored) {
            if (!piece) continue;
            // The centre is kept because ToPiece takes it out of the vertices; Break puts it back
            // as the local position.
            made->push_back({ToPiece(*piece, mesh->LocalBounds(), innerPart), piece->LocalBounds().Centre()});
            UseRoughHull(*made->back().mesh);
        }
        return Pieces(std::move(made));
    };
    Task<Pieces> making = RunOnWorker(make);
    // Listed while still in the making, so that others asking meanwhile share the work instead of
    // starting it again.
    if (storedPieces.empty()) known.push_back({mesh, pieceCount, innerPart, making});
    return making;
}

std::vector<std::shared_ptr<Material>> Fracture::PieceMaterials(const MeshHolder& whole) const {
    std::vector<std::shared_ptr<Material>> materials;
    if (const auto* renderer = whole.Get<MeshRenderer>()) materials = renderer->SharedMaterials();
    if (innerMaterial) {
        // Fills up with the first material so that the inner one lands behind all parts of the
        // mesh: two parts and one material give first, first, inner.
        materials.resize(std::max(materials.size(), whole.GetMesh()->SubMeshCount()),
                         materials.empty() ? nullptr : materials.front());
        materials.push_back(innerMaterial);
    }
    return materials;
}

std::optional<Fracture::Result> Fracture::Break() {
    if (result.piecesRoot) return result;
    const MeshHolder* whole = Whole();
    if (!whole) return std::nullopt;
    // It may have got another mesh since it woke. The pieces of the same one are known.
    if (!pieces || storedPieces.empty()) pieces = PiecesOf(*whole);

    // Made below the mesh, because the piece centres are in its space, and only then hung below
    // this object.
    SceneObject& root = SceneObject::Create(Name() + " pieces", &whole->Pose());
    root.Pose().SetParent(&Pose());
    const std::vector<std::shared_ptr<Material>> materials = PieceMaterials(*whole);
    for (const Piece& piece : *pieces->Get()) {
        SceneObject& object = SceneObject::Create("Piece " + std::to_string(root.Pose().ChildCount()), &root.Pose());
        object.SetLayer(whole->Owner().Layer());
        object.Pose().SetLocalPosition(piece.centre);
        object.Add<MeshHolder>().SetMesh(piece.mesh);
        object.Add<MeshRenderer>().SetSharedMaterials(materials);
        object.Add<MeshCollider>().SetConvex(true);
        auto& body = object.Add<Body>();
        // The same for each piece whatever its size: twelve pieces of mass 1 weigh 12 together.
        body.SetMass(pieceMass);
        body.SetDebris(true);
    }
    if (auto* renderer = whole->Get<MeshRenderer>()) renderer->SetEnabled(false);
    // Colliders below the mesh or beside its way up, such as a zone in front of a target, stay.
    for (const Transform* level = &whole->Pose(); level != Pose().Parent(); level = level->Parent()) {
        // The climb takes in this object itself and stops before its parent.
        for (Collider* collider : level->Owner().GetAll<Collider>()) collider->SetEnabled(false);
    }
    // Kept for the next call, which returns it when piecesRoot is set and builds nothing.
    result = {true, &root, whole->GetMesh()->LocalBounds()};
    return result;
}

}  // namespace Engine
