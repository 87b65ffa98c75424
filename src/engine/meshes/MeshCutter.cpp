/*
 * Cuts a closed mesh in two with a plane and closes both halves. Vertices are classed by their
 * distance to the plane; triangles wholly on one side are copied to that half, and the rest become
 * the seam, split where they cross. Seam edges on the plane are joined into outlines, which are
 * tidied, filled with triangles and added to both halves facing opposite ways. The steps share the
 * buffers in Work and read what earlier steps left there, so their order in Cut matters.
 */
#include "engine/meshes/MeshCutter.h"

#include "engine/meshes/MeshVolume.h"
#include "engine/meshes/OutlineFinder.h"
#include "engine/meshes/SeamTidier.h"
#include "engine/meshes/WeldTable.h"

#include <glm/geometric.hpp>

#include <cmath>
#include <numeric>
#include <tuple>

namespace Engine {

namespace {

// Marks a point, place or table entry that has not been given yet, and a seam triangle that is to
// be left out.
constexpr uint32_t none = CutSeam::none;

// Points this near to the plane, as a share of the mesh's size, count as on it.
constexpr float planeThickness = 1e-5f;

// Rounds to the nearest step, because a plain cast would cut the fraction off: from 0 to 65535 at
// t = 0.25 gives 16383.75 and so 16384. The difference is taken in float as it may be negative.
VertexColour Blend(const VertexColour& a, const VertexColour& b, float t) {
    if (a == b) return a;
    const auto blend = [t](uint16_t from, uint16_t to) {
        return static_cast<uint16_t>(std::lround(from + (float(to) - float(from)) * t));
    };
    return {blend(a.r, b.r), blend(a.g, b.g), blend(a.b, b.b), blend(a.shade, b.shade)};
}

}  // namespace

// One cut, step by step. Triangles away from the plane go to their half as they are. Those that cross it or touch it
// make up the seam, where everything else happens.
struct MeshCutter::Work {
    struct HalfMesh {
        std::vector<Vertex> vertices;
        std::vector<Mesh::Triangles> subMeshes;
    };

    // Borrowed from the caller for the length of one cut.
    const Mesh* mesh = nullptr;
    Vector3 normal{0};
    float size = 0;                // the mesh's longest extent
    std::vector<float> distances;  // of each vertex to the plane; 0 for what counts as on it
    // Entries of vertices on the plane mean nothing until Finish sets them, since such a vertex
    // can be needed in both halves.
    std::vector<uint32_t> places;  // where the vertices went in their half
    // Indexed by side: 0 is behind the plane, 1 in front, so a test like distance > 0 picks the
    // half.
    std::array<HalfMesh, 2> halves;

    CutSeam seam;
    std::vector<CutSeam::Triangle> crossing;  // before they are split
    WeldTable weld;
    // Both are keyed by the two ends of an edge: edgePoints by the welded ends, so that all who
    // share the edge share its point, edgeVertices by the vertices themselves, so that normals,
    // uvs and colours may still differ there.
    PairTable edgePoints, edgeVertices;
    // Lets FindAround tell which shell an outline came from, through the outline's first point.
    std::vector<uint32_t> pointOrigins;  // for each point of the seam, a vertex of the same shell

    std::vector<Vector2> flat;  // the points as seen on the plane
    OutlineFinder finder;
    std::vector<OutlineFiller::Outline> outlines;
    SeamTidier tidier;
    // Three point numbers for each triangle; Finish turns them into corners for either half.
    std::vector<uint32_t> filling;    // the cut faces' triangles as seen from the front
    std::vector<uint32_t> capPlaces;  // where the points went as corners of the cut faces
    // A union-find forest over welded vertices, where a root points to itself. Empty until
    // FindAround first needs it in a cut.
    std::vector<uint32_t> shells;     // for each vertex, another of the same shell

    Result Measure(const Mesh& wholeMesh, const Plane& plane);
    void SortVertices();
    void SortTriangles(size_t capSubMesh);
    void SplitCrossing();
    void Split(const CutSeam::Triangle& triangle);
    uint32_t PointOn(uint32_t vertex);
    uint32_t VertexBetween(uint32_t a, uint32_t b);
    void FindOutlines();
    void FillOutlines();
    size_t FindAround(const OutlineFiller& filler, const std::vector<OutlineFiller::Outline>& outer,
                      const OutlineFiller::Outline& hole);
    void FindShells();
    uint32_t ShellOf(uint32_t vertex);
    std::shared_ptr<Mesh> Finish(CutSeam::Side side, size_t capSubMesh);
};

MeshCutter::MeshCutter() : work(std::make_unique<Work>()) {}
MeshCutter::~MeshCutter() = default;

MeshCutter::Result MeshCutter::Cut(const Mesh& mesh, const Plane& plane, size_t capSubMesh) {
    // Cleared before measuring, so that a plane that misses the mesh leaves both halves empty.
    negative = {};
    positive = {};
    if (const Result where = work->Measure(mesh, plane); where != Result::Cut) return where;
    work->SortVertices();
    work->SortTriangles(capSubMesh);
    work->SplitCrossing();
    work->FindOutlines();
    work->tidier.Tidy(work->seam, work->outlines, work->size, MeshVolume::Calculate(mesh));
    work->FillOutlines();

    // By now FillOutlines has reduced the outlines to the outer ones. The front half gets each one
    // backwards, because it is seen from the other side there.
    for (const OutlineFiller::Outline& outline : work->outlines) {
        CapPolygon& cap = negative.caps.emplace_back();
        for (const uint32_t point : outline) cap.push_back(work->seam.points[point]);
        positive.caps.emplace_back(cap.rbegin(), cap.rend());
    }
    negative.mesh = work->Finish(CutSeam::Behind, capSubMesh);
    positive.mesh = work->Finish(CutSeam::InFront, capSubMesh);
    return Result::Cut;
}

// Also decides whether there is anything to cut. A mesh with no vertex in front counts as Behind,
// even when it lies wholly in the plane or is empty.
MeshCutter::Result MeshCutter::Work::Measure(const Mesh& wholeMesh, const Plane& plane) {
    mesh = &wholeMesh;
    normal = plane.normal;
    const Vector3 extent = mesh->LocalBounds().Size();
    size = std::max({extent.x, extent.y, extent.z});

    const std::vector<Vertex>& vertices = mesh->Vertices();
    const float thickness = size * planeThickness;
    distances.resize(vertices.size());
    bool hasBehind = false, hasInFront = false;
    for (size_t i = 0; i < vertices.size(); ++i) {
        const float distance = plane.Distance(vertices[i].position);
        // Snapping to exactly 0 lets later steps compare with 0 and agree with each other. In a
        // mesh 2 long the limit is 2e-5, so a vertex 1e-5 away counts as on the plane and no
        // sliver is cut beside it.
        distances[i] = std::abs(distance) > thickness ? distance : 0;
        hasBehind |= distances[i] < 0;
        hasInFront |= distances[i] > 0;
    }
    if (!hasInFront) return Result::Behind;
    return hasBehind ? Result::Cut : Result::InFront;
}

void MeshCutter::Work::SortVertices() {
    const std::vector<Vertex>& vertices = mesh->Vertices();
    for (HalfMesh& half : halves) half.vertices.clear();
    places.resize(vertices.size());
    for (size_t i = 0; i < vertices.size(); ++i) {
        // Vertices on the plane wait for Finish, which adds them only to the halves whose
        // triangles use them.
        if (distances[i] == 0) continue;
        std::vector<Vertex>& half = halves[distances[i] > 0].vertices;
        places[i] = static_cast<uint32_t>(half.size());
        half.push_back(vertices[i]);
    }
}

void MeshCutter::Work::SortTriangles(size_t capSubMesh) {
    crossing.clear();
    for (HalfMesh& half : halves) {
        // The cut faces may go past the last part: with 2 parts and capSubMesh 4 there are 5, of
        // which 2 and 3 stay empty.
        half.subMeshes.resize(std::max(mesh->SubMeshCount(), capSubMesh + 1));
        for (Mesh::Triangles& triangles : half.subMeshes) triangles.clear();
    }
    for (uint32_t subMesh = 0; subMesh < mesh->SubMeshCount(); ++subMesh) {
        const Mesh::Triangles& triangles = mesh->SubMesh(subMesh);
        std::array<uint32_t*, 2> ends{};
        for (const CutSeam::Side side : CutSeam::bothSides) {
            // Either half could receive every triangle of the part, so both get full length, are
            // written through bare pointers and are cut to what was written at the end.
            halves[side].subMeshes[subMesh].resize(triangles.size());
            ends[side] = halves[side].subMeshes[subMesh].data();
        }
        for (size_t i = 0; i < triangles.size(); i += 3) {
            const uint32_t a = triangles[i], b = triangles[i + 1], c = triangles[i + 2];
            const float da = distances[a], db = distances[b], dc = distances[c];
            // One corner at 0 is enough to send a triangle to the seam, even if it is not split:
            // its edge may border a cut face.
            if ((da < 0 && db < 0 && dc < 0) || (da > 0 && db > 0 && dc > 0)) {
                uint32_t*& end = ends[da > 0];
                *end++ = places[a];
                *end++ = places[b];
                *end++ = places[c];
            } else {
                crossing.push_back({{a, b, c}, subMesh});
            }
        }
        for (const CutSeam::Side side : CutSeam::bothSides) {
            Mesh::Triangles& half = halves[side].subMeshes[subMesh];
            half.resize(static_cast<size_t>(ends[side] - half.data()));
        }
    }
}

void MeshCutter::Work::SplitCrossing() {
    seam.source = &mesh->Vertices();
    seam.made.clear();
    seam.pointOf.assign(seam.source->size(), none);
    seam.points.clear();
    pointOrigins.clear();
    for (std::vector<CutSeam::Triangle>& side : seam.sides) side.clear();
    // The seam takes at most three corners from each crossing triangle, and at most two of its
    // edges are cut.
    weld.Start(*seam.source, crossing.size() * 3);
    edgePoints.Start(crossing.size() * 2);
    edgeVertices.Start(crossing.size() * 2);
    for (const CutSeam::Triangle& triangle : crossing) Split(triangle);
}

// Sorts one triangle into the sides of the seam, in one to three pieces. The pieces keep the
// triangle's direction, since turn only rotates the corners.
void MeshCutter::Work::Split(const CutSeam::Triangle& triangle) {
    auto [a, b, c] = triangle.corners;
    const auto add = [&](bool inFront, uint32_t first, uint32_t second, uint32_t third) {
        seam.sides[inFront].push_back({{first, second, third}, triangle.subMesh});
    };
    const auto turn = [&] { std::tie(a, b, c) = std::tuple(b, c, a); };
    const auto positionOf = [&](uint32_t vertex) -> const Vector3& { return seam.VertexAt(vertex).position; };

    int behind = 0, inFront = 0;
    for (const uint32_t corner : triangle.corners) {
        behind += distances[corner] < 0;
        inFront += distances[corner] > 0;
        // Needed even when the triangle stays whole, because FindOutlines knows the edges on the
        // plane by their corners having points.
        if (distances[corner] == 0) PointOn(corner);
    }
    if (!behind && !inFront) {
        // It lies in the plane and belongs to the half whose solid it bounds.
        const Vector3 outwards = glm::cross(positionOf(b) - positionOf(a), positionOf(c) - positionOf(a));
        // A triangle that faces along the normal has its solid behind the plane, so it goes there;
        // one that faces against it goes in front.
        add(glm::dot(outwards, normal) <= 0, a, b, c);
    } else if (!behind || !inFront) {
        add(inFront, a, b, c);
    } else if (behind + inFront == 2) {
        while (distances[a] != 0) turn();
        // Here a lies on the plane with b and c on opposite sides, so one new vertex on the edge
        // between them gives two triangles.
        const uint32_t middle = VertexBetween(b, c);
        add(distances[b] > 0, a, b, middle);
        add(distances[c] > 0, a, middle, c);
    } else {
        while ((distances[b] > 0) != (distances[c] > 0)) turn();  // until a is alone on its side
        const uint32_t left = VertexBetween(a, b), right = VertexBetween(c, a);
        add(distances[a] > 0, a, left, right);
        // The side with two corners keeps a quadrilateral: left, b, c, right. It is divided along
        // its shorter diagonal, which avoids the thinner splinters.
        if (glm::distance(positionOf(left), positionOf(c)) < glm::distance(positionOf(right), positionOf(b))) {
            add(distances[b] > 0, left, b, c);
            add(distances[b] > 0, left, c, right);
        } else {
            add(distances[b] > 0, left, b, right);
            add(distances[b] > 0, b, c, right);
        }
    }
}

// Gives a vertex on the plane its seam point. Vertices that weld together get the same one through
// the first of them; if this vertex is that first one, both references name the same entry.
uint32_t MeshCutter::Work::PointOn(uint32_t vertex) {
    uint32_t& point = seam.pointOf[vertex];
    if (point != none) return point;
    uint32_t& shared = seam.pointOf[weld.First(vertex)];
    if (shared == none) {
        shared = static_cast<uint32_t>(seam.points.size());
        seam.points.push_back(seam.VertexAt(vertex).position);
        pointOrigins.push_back(vertex);
    }
    return point = shared;
}

// The point of an edge is worked out once, always in the same direction, whichever triangles and vertices ask for it.
uint32_t MeshCutter::Work::VertexBetween(uint32_t a, uint32_t b) {
    // Neighbouring triangles run along a shared edge in opposite directions. Ordering the ends by
    // their welded numbers makes both ask with the same key and the same t, so rounding can't pull
    // them apart.
    uint32_t firstA = weld.First(a), firstB = weld.First(b);
    if (firstA > firstB) {
        std::swap(a, b);
        std::swap(firstA, firstB);
    }
    uint32_t& vertex = edgeVertices[{a, b}];
    if (vertex != none) return vertex;

    // The ends lie on opposite sides, so this can't divide by 0 and t stays between 0 and 1.
    // Distances of -1 and 3 give -1 / -4 = 0.25, a quarter of the way from a.
    const float t = distances[a] / (distances[a] - distances[b]);
    const Vertex &from = seam.VertexAt(a), &to = seam.VertexAt(b);
    uint32_t& point = edgePoints[{firstA, firstB}];
    if (point == none) {
        point = static_cast<uint32_t>(seam.points.size());
        seam.points.push_back(glm::mix(from.position, to.position, t));
        pointOrigins.push_back(firstA);
    }
    Vertex between;
    const Vector3 blended = glm::mix(from.normal, to.normal, t);
    // Normals that point opposite ways can cancel out when blended; there is no direction left to
    // normalise then, so the first end's normal is used.
    const float length = glm::length(blended);
    between.normal = length > 1e-6f ? blended / length : from.normal;
    between.uv = glm::mix(from.uv, to.uv, t);
    between.colour = Blend(from.colour, to.colour, t);
    return vertex = seam.AddVertex(between, point);
}

// The cut faces close whatever edges on the plane have no partner behind it.
void MeshCutter::Work::FindOutlines() {
    // Picks an axis well away from the normal, as the cross product of nearly parallel vectors
    // would be too short to normalise well.
    const Vector3 aside = std::abs(normal.x) < 0.6f ? Direction::Right : Direction::Up;
    const Vector3 u = glm::normalize(glm::cross(aside, normal)), v = glm::cross(normal, u);
    flat.clear();
    for (const Vector3& point : seam.points) flat.emplace_back(glm::dot(u, point), glm::dot(v, point));

    finder.Start(flat);
    for (const CutSeam::Triangle& triangle : seam.sides[CutSeam::Behind]) {
        for (int corner = 0; corner < 3; ++corner) {
            const uint32_t from = seam.pointOf[triangle.corners[corner]];
            const uint32_t to = seam.pointOf[triangle.corners[(corner + 1) % 3]];
            // The edge is entered backwards, because a face that closes the half must run against
            // its neighbour along their common edge. Corners off the plane have no point, so edges
            // that leave the plane are passed over.
            if (from != none && to != none) finder.AddEdge(to, from);
        }
    }
    finder.TakeOutlines(outlines);
}

// Leaves the outer outlines only, largest first.
void MeshCutter::Work::FillOutlines() {
    OutlineFiller filler(flat);
    std::vector<std::pair<double, size_t>> byArea;
    for (size_t i = 0; i < outlines.size(); ++i) byArea.emplace_back(filler.Area(outlines[i]), i);
    // Outer outlines have an area of 0 or more and holes one below 0, so descending order puts all
    // outer ones before the first hole. The list of holes can then be sized once and for all.
    std::ranges::sort(byArea, std::greater());

    std::vector<OutlineFiller::Outline> outer;
    std::vector<std::vector<OutlineFiller::Outline>> holes;
    filling.clear();
    shells.clear();
    for (const auto& [area, i] : byArea) {
        if (area >= 0) {
            outer.push_back(std::move(outlines[i]));
            continue;
        }
        holes.resize(outer.size());
        const size_t around = FindAround(filler, outer, outlines[i]);
        if (around < outer.size()) holes[around].push_back(std::move(outlines[i]));
        else filler.Fill(outlines[i], filling);  // a face that rounding has turned over: closed all the same
    }
    // Copied before the holes are joined in, since Cut takes the caps from here and those are to
    // have no holes.
    outlines = outer;
    for (size_t i = 0; i < outer.size(); ++i) {
        // Without any hole the list was never sized, hence the check.
        if (i < holes.size()) filler.JoinHoles(outer[i], holes[i]);
        filler.Fill(outer[i], filling);
    }
}

// The smallest outline with the hole inside; past the last when there is none. One shell may reach into the hole of
// another, so an outline of the hole's own shell goes first. A closed cavity is a shell of its own and has none.
size_t MeshCutter::Work::FindAround(const OutlineFiller& filler, const std::vector<OutlineFiller::Outline>& outer,
                                    const OutlineFiller::Outline& hole) {
    size_t ofOwnShell = outer.size(), ofAnyShell = outer.size();
    if (outer.size() > 1 && shells.empty()) FindShells();
    for (size_t i = 0; i < outer.size(); ++i) {
        const auto isInside = [&](uint32_t point) { return filler.Contains(outer[i], flat[point]); };
        // With a single outer outline there is nothing to choose between, so the shells needn't be
        // worked out.
        if (outer.size() == 1 || ShellOf(pointOrigins[outer[i][0]]) == ShellOf(pointOrigins[hole[0]])) {
            // The outlines come largest first, so the last match is the smallest. Within the same
            // shell one point inside is enough; for another shell the whole hole has to be inside,
            // as shells may overlap in part.
            if (std::ranges::any_of(hole, isInside)) ofOwnShell = i;
        } else if (std::ranges::all_of(hole, isInside)) {
            ofAnyShell = i;
        }
    }
    return ofOwnShell < outer.size() ? ofOwnShell : ofAnyShell;
}

// Joins the welded corners of each triangle of the whole mesh, so that vertices end at the same
// root when triangles connect them. This restarts the weld table, so it must not run before the
// seam is split.
void MeshCutter::Work::FindShells() {
    weld.Start(*seam.source, seam.source->size());
    shells.resize(seam.source->size());
    std::iota(shells.begin(), shells.end(), 0u);
    for (size_t subMesh = 0; subMesh < mesh->SubMeshCount(); ++subMesh) {
        const Mesh::Triangles& triangles = mesh->SubMesh(subMesh);
        for (size_t i = 0; i < triangles.size(); i += 3) {
            const uint32_t shell = ShellOf(triangles[i]);
            shells[ShellOf(triangles[i + 1])] = shell;
            shells[ShellOf(triangles[i + 2])] = shell;
        }
    }
}

// Finds the root and shortens the path on the way, which keeps later searches quick.
uint32_t MeshCutter::Work::ShellOf(uint32_t vertex) {
    vertex = weld.First(vertex);
    while (shells[vertex] != vertex) vertex = shells[vertex] = shells[shells[vertex]];
    return vertex;
}

// Adds the seam and the cut faces to the half.
std::shared_ptr<Mesh> MeshCutter::Work::Finish(CutSeam::Side side, size_t capSubMesh) {
    auto& [vertices, subMeshes] = halves[side];
    places.resize(seam.pointOf.size());
    // Forgets where corners on the plane went, as those places may belong to the half finished
    // before. Other original corners keep theirs from SortVertices.
    for (const CutSeam::Triangle& triangle : seam.sides[side]) {
        for (const uint32_t corner : triangle.corners) {
            if (seam.pointOf[corner] != none) places[corner] = none;
        }
    }
    for (const CutSeam::Triangle& triangle : seam.sides[side]) {
        if (triangle.subMesh == none) continue;
        for (const uint32_t corner : triangle.corners) {
            if (places[corner] == none) {
                places[corner] = static_cast<uint32_t>(vertices.size());
                vertices.push_back(seam.VertexAt(corner));
            }
            subMeshes[triangle.subMesh].push_back(places[corner]);
        }
    }

    const Vector3 outwards = side == CutSeam::Behind ? normal : -normal;
    // The cut faces get vertices of their own, even where the seam has one at the same point,
    // because they need the plane's normal for a hard edge. Their uvs are the flat coordinates, in
    // the mesh's own units.
    capPlaces.assign(seam.points.size(), none);
    for (size_t i = 0; i < filling.size(); i += 3) {
        // Seen from the other side the faces run the other way.
        const size_t second = side == CutSeam::Behind ? i + 1 : i + 2, third = side == CutSeam::Behind ? i + 2 : i + 1;
        for (const uint32_t point : {filling[i], filling[second], filling[third]}) {
            if (capPlaces[point] == none) {
                capPlaces[point] = static_cast<uint32_t>(vertices.size());
                vertices.push_back({seam.points[point], outwards, flat[point], {}});
            }
            subMeshes[capSubMesh].push_back(capPlaces[point]);
        }
    }
    return std::make_shared<Mesh>(vertices, subMeshes);  // copies that are just as large as they need to be
}

}  // namespace Engine
