/*
 * Measures cutting at several levels: copying a mesh's arrays as a baseline, a bare MeshCutter, a
 * whole Sliceable object with its components, and thousands of cuts in a row on one shrinking
 * mesh. The first three take their ball from BallOf, and the cutter and the object use the same
 * plane, so their times can be compared. CutMesh and GrindCylinder also report a triangle count,
 * without which their times say little.
 */
#include "../../tests/engine/Shapes.h"
#include "engine/drawing/Renderable.h"
#include "engine/loop/Runtime.h"
#include "engine/maths/Rotation.h"
#include "engine/meshes/MeshHolder.h"
#include "engine/meshes/Sliceable.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"

#include <benchmark/benchmark.h>

using namespace Engine;

namespace {

const Plane across(glm::normalize(Vector3(0.3f, 1, 0.2f)), 0.1f);

// A closed ball of about this many triangles.
std::shared_ptr<Mesh> BallOf(uint32_t triangles) {
    // 2,000 gives 44 sides, as the root 44.7 is cut off, and 2000 / 88 + 1 = 23 for the last
    // argument. Zero would divide by zero. CutMesh reports the count that really comes out.
    const auto sides = static_cast<uint32_t>(std::sqrt(static_cast<float>(triangles)));
    return Shapes::Ball(1, sides, triangles / (2 * sides) + 1);
}

// What reading and copying the arrays alone costs.
void CopyMesh(benchmark::State& state) {
    const auto mesh = BallOf(2000);
    for (auto _ : state) {
        const std::vector<Vertex> vertices = mesh->Vertices();
        const Mesh::Triangles triangles = mesh->SubMesh(0);
        // The result depends on both copies, so neither can be optimised away. The mesh must have
        // at least one triangle.
        benchmark::DoNotOptimize(vertices.data() + triangles.front());
    }
}
BENCHMARK(CopyMesh)->Unit(benchmark::kMicrosecond);

// Target: 2,000 triangles in under 0.1 ms.
void CutMesh(benchmark::State& state) {
    const auto mesh = BallOf(static_cast<uint32_t>(state.range(0)));
    // Kept outside the loop, so that making a cutter isn't timed.
    MeshCutter cutter;
    for (auto _ : state) benchmark::DoNotOptimize(cutter.Cut(*mesh, across));
    state.counters["triangles"] = static_cast<double>(mesh->TriangleCount());
}
BENCHMARK(CutMesh)->Arg(2000)->Arg(5000)->Unit(benchmark::kMicrosecond);

// Target: 2,000 triangles in under 0.2 ms, 5,000 in under 0.5 ms.
void SliceObject(benchmark::State& state) {
    // Destroys the positive piece from within the slicing notice, so the pieces of thousands of
    // rounds don't pile up. Its cost is part of the time.
    struct DropPositive : Component, IObjectSliced {
        static void Describe(Describer<DropPositive>& type) { type.Base<Component>().Base<IObjectSliced>(); }
        void OnObjectSliced(const SliceResult& result) override { result.positive->DestroyNow(); }
    };
    Runtime runtime;
    const auto mesh = BallOf(static_cast<uint32_t>(state.range(0)));
    SceneObject& toy = SceneObject::Create("toy");
    auto& holder = toy.Add<MeshHolder>();
    holder.SetMesh(mesh);
    toy.Add<MeshRenderer>().SetSharedMaterial(std::make_shared<Material>());
    toy.Add<BoxCollider>().SetTrigger(true);
    toy.Add<MeshCollider>();
    toy.Add<DropPositive>();
    auto& sliceable = toy.Add<Sliceable>();
    sliceable.SetCutMaterial(std::make_shared<Material>());
    for (auto _ : state) {
        // Each round starts from the whole ball again, whatever the last cut left in the holder.
        holder.SetMesh(mesh);
        sliceable.Slice(across);
    }
    runtime.Step();
}
BENCHMARK(SliceObject)->Arg(2000)->Arg(5000)->Unit(benchmark::kMicrosecond);

// A bar that is ground for most of a minute.
void GrindCylinder(benchmark::State& state) {
    MeshCutter cutter;
    for (auto _ : state) {
        auto mesh = Shapes::Cylinder(0.5f, 4, 24);
        for (int i = 1; i <= 3200; ++i) {
            const Vector3 normal = FromAxis(Direction::Up, 7.0f * float(i)) * Direction::Right;
            // The plane moves in from -0.498 at the first cut to -0.1 at the 200th and stays
            // there, while the normal keeps turning.
            const Plane plane(normal, -0.5f + 0.002f * float(std::min(i, 200)));
            // The remaining part is the input of the next cut. With any other result the mesh
            // stays as it is.
            if (cutter.Cut(*mesh, plane) == MeshCutter::Result::Cut) mesh = cutter.negative.mesh;
        }
        state.counters["triangles"] = static_cast<double>(mesh->TriangleCount());
    }
}
BENCHMARK(GrindCylinder)->Unit(benchmark::kMillisecond);

}  // namespace
