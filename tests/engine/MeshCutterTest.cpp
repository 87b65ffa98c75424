#include "engine/meshes/MeshCutter.h"

#include "Shapes.h"
#include "engine/loop/Runtime.h"
#include "engine/maths/Random.h"
#include "engine/maths/Rotation.h"
#include "engine/meshes/MeshVolume.h"
#include "engine/resources/Resources.h"

#include <gtest/gtest.h>

#include <filesystem>

using namespace Engine;

namespace {

std::vector<size_t> PointCounts(const std::vector<CapPolygon>& caps) {
    std::vector<size_t> counts;
    for (const CapPolygon& cap : caps) counts.push_back(cap.size());
    return counts;
}

// Toys as they lie in the player's hand.
std::vector<std::string> Toys() {
    std::vector<std::string> toys;
    for (const auto& file : std::filesystem::directory_iterator("content/Models/Grindables")) {
        if (file.path().extension() == ".glb") toys.push_back("Models/Grindables/" + file.path().stem().string());
    }
    std::ranges::sort(toys);
    return toys;
}

// The area of the cut faces that face the wrong way.
float FoldedArea(const Mesh& half, const Plane& plane) {
    float folded = 0;
    const Mesh::Triangles& cap = half.SubMesh(1);
    for (size_t i = 0; i < cap.size(); i += 3) {
        if (glm::dot(half.Vertices()[cap[i]].normal, plane.normal) < 0.999999f) continue;  // of an older cut
        const auto corner = [&](size_t number) { return half.Vertices()[cap[i + number]].position; };
        folded += std::max(0.0f, -glm::dot(glm::cross(corner(1) - corner(0), corner(2) - corner(0)), plane.normal) / 2);
    }
    return folded;
}

// What must hold after every cut, whatever came before it.
void ExpectWhole(const MeshCutter& cutter, float volume, const std::string& what) {
    ASSERT_EQ(Shapes::OpenEdges(*cutter.negative.mesh), 0) << what;
    ASSERT_EQ(Shapes::OpenEdges(*cutter.positive.mesh), 0) << what;
    const float negative = MeshVolume::Calculate(*cutter.negative.mesh);
    ASSERT_LT(negative, volume * 1.00001f) << what;
    ASSERT_NEAR(negative + MeshVolume::Calculate(*cutter.positive.mesh), volume, volume * 1e-5f) << what;
}

}  // namespace

TEST(MeshCutter, BothHalvesAreClosedAroundEachPart) {
    const auto box = Shapes::Box();
    const auto u = Shapes::Extruded({{-2, 0}, {2, 0}, {2, 3}, {1, 3}, {1, 1}, {-1, 1}, {-1, 3}, {-2, 3}}, 1);
    const auto stair = Shapes::Extruded({{0, 0}, {2, 0}, {2, 1}, {1, 1}, {1, 2}, {0, 2}}, 1);
    const auto tube = Shapes::Turned({{1, -1}, {1, 1}, {0.5f, 1}, {0.5f, -1}}, 16);
    const auto bar = Shapes::Turned({{0, -2}, {0.6f, -2}, {0.6f, 2}, {0, 2}}, 8);
    const auto neighbours = Shapes::Joined({{box, {}}, {box, {1, 0, 0}}});
    struct Case {
        const char* name;
        std::shared_ptr<Mesh> mesh;
        Plane plane;
        float negative, positive;
        std::vector<size_t> caps;  // points of each outline
    };
    const float ring = 16 * 0.5f * std::sin(glm::radians(22.5f)) * (1 - 0.25f);
    const float rod = 8 * 0.5f * std::sin(glm::radians(45.0f)) * 0.36f;
    const Case cases[] = {
        {"a quarter of a cube", box, {{0, 1, 0}, -0.25f}, 0.75f, 0.25f, {4}},
        {"a cube from corner to corner", box, {glm::normalize(Vector3(1, 1, 0)), 0}, 0.5f, 0.5f, {4}},
        {"both arms of a U", u, {{0, 1, 0}, -2}, 6, 2, {4, 4}},
        {"a stair along its step", stair, {{0, 1, 0}, -1}, 2, 1, {4}},
        {"a tube across", tube, {{0, 1, 0}, 0}, ring, ring, {16}},
        {"a tube along", tube, {{1, 0, 0}, 0}, ring, ring, {4, 4}},
        {"a bar stuck through a tube",
         Shapes::Joined({{tube, {}}, {bar, {}}}),
         {{0, 1, 0}, 0},
         ring + 2 * rod,
         ring + 2 * rod,
         {16, 8}},
        {"boxes pushed into each other",
         Shapes::Joined({{box, {}}, {box, {0.4f, 0.1f, 0.3f}}}),
         {{0, 1, 0}, 0},
         0.9f,
         1.1f,
         {4, 4}},
        {"boxes that share a side", neighbours, {{0, 1, 0}, -0.25f}, 1.5f, 0.5f, {4, 4}},
        {"boxes that share a side, cut along it", neighbours, {{1, 0, 0}, -0.5f}, 1, 1, {}},
    };
    MeshCutter cutter;
    for (const Case& c : cases) {
        ASSERT_EQ(Shapes::OpenEdges(*c.mesh), 0) << c.name;
        ASSERT_EQ(cutter.Cut(*c.mesh, c.plane), MeshCutter::Result::Cut) << c.name;
        ExpectWhole(cutter, MeshVolume::Calculate(*c.mesh), c.name);
        EXPECT_NEAR(MeshVolume::Calculate(*cutter.negative.mesh), c.negative, 1e-5f) << c.name;
        EXPECT_NEAR(MeshVolume::Calculate(*cutter.positive.mesh), c.positive, 1e-5f) << c.name;
        EXPECT_EQ(PointCounts(cutter.negative.caps), c.caps) << c.name;
        EXPECT_EQ(PointCounts(cutter.positive.caps), c.caps) << c.name;
    }
}

TEST(MeshCutter, APlaneThatOnlyTouchesCutsNothing) {
    const auto box = Shapes::Box();
    struct Case {
        float height;
        MeshCutter::Result expected;
    };
    MeshCutter cutter;
    for (const Case& c : {Case{0.5f, MeshCutter::Result::Behind},
                          {0.499995f, MeshCutter::Result::Behind},
                          {3, MeshCutter::Result::Behind},
                          {-0.5f, MeshCutter::Result::InFront},
                          {0.4999f, MeshCutter::Result::Cut}}) {
        EXPECT_EQ(cutter.Cut(*box, {{0, 1, 0}, -c.height}), c.expected) << c.height;
        EXPECT_EQ(cutter.negative.mesh != nullptr, c.expected == MeshCutter::Result::Cut) << c.height;
    }
}

TEST(MeshCutter, CutFacesAreFlatWhiteAndInTheirOwnPart) {
    MeshCutter cutter;
    cutter.Cut(*Shapes::Box(), {{0, 1, 0}, 0}, 1);
    for (const auto& [half, up] : {std::pair(&cutter.negative, 1.0f), std::pair(&cutter.positive, -1.0f)}) {
        ASSERT_EQ(half->mesh->SubMeshCount(), 2);
        ASSERT_EQ(half->mesh->SubMesh(1).size(), 6);
        for (const uint32_t corner : half->mesh->SubMesh(1)) {
            const Vertex& vertex = half->mesh->Vertices()[corner];
            EXPECT_EQ(vertex.normal, Vector3(0, up, 0));
            EXPECT_EQ(vertex.position.y, 0);
            EXPECT_EQ(vertex.colour, VertexColour());
        }
        const Vector3 a = half->caps[0][0], b = half->caps[0][1], c = half->caps[0][2];
        EXPECT_GT(glm::cross(b - a, c - a).y * up, 0) << "the outline runs as the face does";
    }
}

TEST(MeshCutter, CutFacesNeverFoldOver) {
    const auto cup = Shapes::Turned({{0, 0}, {1, 0}, {1, 2}, {0.8f, 2}, {0.8f, 0.3f}, {0, 0.3f}}, 24);
    const auto cavity = Shapes::Turned({{0, 0.3f}, {0.3f, 0.3f}, {0.3f, -0.3f}, {0, -0.3f}}, 8);
    const auto looped = Shapes::Extruded({{0, 0}, {1.001f, 0}, {1, -0.001f}, {1, 1}, {0.5f, 0.6f}, {0, 1}}, 1);
    const auto hollowAndSolid = Shapes::Joined({{Shapes::Box(), {}}, {cavity, {}}, {Shapes::Box(), {2, 0, 0}}});
    struct Case {
        const char* name;
        std::shared_ptr<const Mesh> mesh;
        Plane first;  // others follow at random
        float unavoidable = 1e-5f;
    };
    const Case cases[] = {
        {"a cup, close to its floor", cup, {{-0.01423031f, 0.998487353f, -0.0531082191f}, -0.299546212f}},
        {"a cavity beside a second body", hollowAndSolid, {{0, 1, 0}, 0}},
        {"a model that runs through itself at one edge", looped, {{0, 0, 1}, 0}, 1e-3f},
    };
    Random random(3);
    MeshCutter cutter;
    for (const Case& c : cases) {
        Plane plane = c.first;
        for (int i = 0; i < 300; ++i) {
            if (cutter.Cut(*c.mesh, plane, 1) == MeshCutter::Result::Cut) {
                EXPECT_LT(FoldedArea(*cutter.negative.mesh, plane), c.unavoidable) << c.name << ", cut " << i;
            }
            const Vector3 near = c.mesh->Vertices()[random.Int(0, int(c.mesh->Vertices().size()))].position;
            const Vector3 normal = c.first.normal + random.OnUnitSphere() * (i % 2 ? 0.1f : 3.0f);
            plane = {glm::normalize(normal), near + random.OnUnitSphere() * 0.05f};
        }
    }
}

// Its twisted sides give outlines with many points nearly in a line.
TEST(MeshCutter, NoCutFaceOfALollipopFoldsOverWhileItIsGround) {
    Runtime runtime;
    MeshCutter cutter;
    for (const float spin : {3.1f, 7.0f, 24.3f}) {
        std::shared_ptr<const Mesh> mesh = Resources::Load<Mesh>("Models/Grindables/Lollipop");
        for (int i = 0; i < 300; ++i) {
            const Quaternion held =
                FromAxis(Direction::Up, float(i) * spin) * FromAxis(Direction::Forward, float(i) / 4);
            const Plane plane(held * Direction::Up, Vector3(0, -0.15f, 0));
            if (cutter.Cut(*mesh, plane, 1) != MeshCutter::Result::Cut) continue;
            mesh = cutter.negative.mesh;
            ASSERT_LT(FoldedArea(*mesh, plane), 1e-5f) << "spin " << spin << ", cut " << i;
        }
    }
}

// A turned bar that is ground down evenly, as the player does it for most of a minute.
TEST(MeshCutter, ThousandsOfCutsLeaveACylinderWhole) {
    std::shared_ptr<Mesh> mesh = Shapes::Cylinder(0.5f, 4, 24);
    float volume = MeshVolume::Calculate(*mesh);
    MeshCutter cutter;
    for (int i = 1; i <= 3200; ++i) {
        const Vector3 normal = FromAxis(Direction::Up, 7.0f * float(i)) * Direction::Right;
        if (cutter.Cut(*mesh, {normal, -0.5f + 0.002f * float(std::min(i, 200))}) != MeshCutter::Result::Cut) continue;
        ExpectWhole(cutter, volume, "cut " + std::to_string(i));
        if (HasFatalFailure()) return;
        mesh = cutter.negative.mesh;
        volume = MeshVolume::Calculate(*mesh);
        ASSERT_LT(mesh->TriangleCount(), 5000);
    }
    EXPECT_NEAR(volume, 3.14159f * 0.01f * 4, 0.0005f);
}

// Each toy is held against the wheel, spinning and tilting; every third cut comes from anywhere, also along old faces.
TEST(MeshCutter, EveryToyStaysWholeWhileItIsGround) {
    Runtime runtime;
    Random random(7);
    MeshCutter cutter;
    const std::vector<std::string> toys = Toys();
    ASSERT_FALSE(toys.empty());
    for (const std::string& toy : toys) {
        std::shared_ptr<const Mesh> mesh = Resources::Load<Mesh>(toy);
        ASSERT_TRUE(mesh) << toy;
        ASSERT_EQ(Shapes::OpenEdges(*mesh), 0) << toy;
        const size_t trianglesAtFirst = mesh->TriangleCount();
        float volume = MeshVolume::Calculate(*mesh);
        const float volumeAtFirst = volume;
        for (int i = 0; i < 120 && volume > volumeAtFirst * 0.02f; ++i) {
            const float tilt = std::min(float(i) * 0.7f, 72.0f);
            const Quaternion held = FromAxis(Direction::Up, float(i) * 24.3f) * FromAxis(Direction::Forward, tilt);
            Vector3 normal = held * Direction::Up;
            Vector3 point(0, -0.15f - 0.004f * float(i), 0);
            if (i % 3 == 2) {
                const Mesh::Triangles& triangles = mesh->SubMesh(0);
                const size_t triangle = static_cast<size_t>(random.Int(0, int(triangles.size() / 3))) * 3;
                const auto corner = [&](size_t number) {
                    return mesh->Vertices()[triangles[triangle + number]].position;
                };
                point = corner(0);
                normal = random.Int(0, 2) ? glm::cross(corner(1) - point, corner(2) - point) : random.OnUnitSphere();
                if (glm::length(normal) < 1e-6f) continue;
                normal = glm::normalize(normal);
            }
            if (cutter.Cut(*mesh, {normal, point}) != MeshCutter::Result::Cut) continue;
            ExpectWhole(cutter, volume, toy + ", cut " + std::to_string(i));
            if (HasFatalFailure()) return;
            const float left = MeshVolume::Calculate(*cutter.negative.mesh);
            mesh = left > volume / 2 ? cutter.negative.mesh : cutter.positive.mesh;
            volume = MeshVolume::Calculate(*mesh);
            ASSERT_LT(mesh->TriangleCount(), trianglesAtFirst + 1000) << toy;
        }
    }
}
