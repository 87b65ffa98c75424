#include "engine/meshes/Fracture.h"

#include "Shapes.h"
#include "TestFolder.h"
#include "engine/drawing/Renderable.h"
#include "engine/loop/Runtime.h"
#include "engine/meshes/Decal.h"
#include "engine/meshes/MeshHolder.h"
#include "engine/meshes/MeshVolume.h"
#include "engine/meshes/Spline.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/resources/Resources.h"
#include "engine/resources/Template.h"
#include "engine/scene/TreeCopy.h"

#include <gtest/gtest.h>

using namespace Engine;

namespace {

struct FractureTest : testing::Test {
    Runtime runtime;

    static SceneObject& MakeTarget(const std::shared_ptr<Mesh>& mesh, const Vector3& place) {
        SceneObject& target = SceneObject::Create("target");
        SceneObject& look = SceneObject::Create("look", &target.Pose());
        look.Add<MeshHolder>().SetMesh(mesh);
        look.Add<MeshRenderer>();
        look.Add<BoxCollider>();
        look.Pose().SetLocalPosition({0, 1, 0});
        look.Pose().SetLocalScale(Vector3(2));
        target.Pose().SetPosition(place);
        target.Add<SphereCollider>().SetSphere({0, 1, 0}, 1);
        target.Add<Fracture>();
        return target;
    }
};

}  // namespace

TEST_F(FractureTest, ThePiecesStandWhereTheWholeStood) {
    const auto mesh = Shapes::Cylinder(0.5f, 1, 12);
    SceneObject& target = MakeTarget(mesh, {0, 0, 5});
    const auto broken = target.Get<Fracture>()->Break();
    ASSERT_TRUE(broken);
    EXPECT_TRUE(broken->isComplete);
    const Transform& root = broken->piecesRoot->Pose();
    EXPECT_EQ(root.Parent(), &target.Pose());
    EXPECT_LT(glm::distance(root.PointToWorld(broken->bounds.Centre()), Vector3(0, 1, 5)), 1e-5f);
    EXPECT_EQ(broken->bounds.Size(), mesh->LocalBounds().Size());

    ASSERT_EQ(root.ChildCount(), 12);
    float volume = 0;
    Bounds bounds;
    for (const Transform* piece : root.Children()) {
        const auto& pieceMesh = *piece->Get<MeshHolder>()->GetMesh();
        EXPECT_EQ(Shapes::OpenEdges(pieceMesh), 0);
        EXPECT_TRUE(piece->Get<Body>() && piece->Get<MeshCollider>()->IsConvex());
        volume += MeshVolume::Calculate(pieceMesh);
        bounds.Add(pieceMesh.LocalBounds().Transformed(piece->LocalToWorld()));
    }
    EXPECT_NEAR(volume, MeshVolume::Calculate(*mesh), 1e-5f);
    EXPECT_LT(glm::distance(bounds.Size(), mesh->LocalBounds().Size() * 2.0f), 1e-4f);

    const std::vector<CastHit> hits = Physics::CastRay({0.1f, 1.1f, 0}, Direction::Forward);
    ASSERT_FALSE(hits.empty());
    for (const CastHit& hit : hits) EXPECT_EQ(hit.collider->Pose().Parent(), &root) << "the whole is gone";
    EXPECT_FALSE(target.GetBelow<MeshRenderer>()->Enabled());

    EXPECT_EQ(target.Get<Fracture>()->Break()->piecesRoot, broken->piecesRoot);
    EXPECT_EQ(root.ChildCount(), 12);
    EXPECT_EQ(target.Get<Fracture>()->PiecesRoot(), &root.Owner());
}

TEST_F(FractureTest, EqualThingsBreakEquallyAndFlyApart) {
    const auto places = [&](SceneObject& target) {
        std::vector<Vector3> all;
        for (const Transform* piece : target.Get<Fracture>()->Break()->piecesRoot->Pose().Children()) {
            all.push_back(piece->LocalPosition());
        }
        return all;
    };
    SceneObject& first = MakeTarget(Shapes::Box(), {0, 0, 0});
    SceneObject& second = MakeTarget(Shapes::Box(), {9, 0, 0});
    EXPECT_EQ(places(first), places(second));

    for (const Transform* piece : first.Get<Fracture>()->PiecesRoot()->Pose().Children()) {
        piece->Get<Body>()->AddExplosion(10, {0, 1, 0}, 5);
    }
    runtime.StepFor(0.3f);
    for (const Transform* piece : first.Get<Fracture>()->PiecesRoot()->Pose().Children()) {
        EXPECT_GT(glm::distance(piece->Position(), Vector3(0, 1, 0)), 1.2f);
    }
}

TEST_F(FractureTest, TheMeshBreaksThatIsThereNow) {
    SceneObject& target = MakeTarget(Shapes::Box(), {0, 0, 0});
    target.GetBelow<MeshHolder>()->SetMesh(Shapes::Box(Vector3(2)));
    float volume = 0;
    for (const Transform* piece : target.Get<Fracture>()->Break()->piecesRoot->Pose().Children()) {
        volume += MeshVolume::Calculate(*piece->Get<MeshHolder>()->GetMesh());
    }
    EXPECT_NEAR(volume, 8, 1e-3f);
}

TEST_F(FractureTest, BrokenFacesTellWhereInTheWholeTheyWere) {
    const TestFolder folder;
    folder.Write("Melon.yaml",
                 "components: [MeshHolder, MeshRenderer, {class: Fracture, innerMaterial: {class: Material}}]");
    Resources::SetRoot(folder);
    SceneObject& melon = Instantiate(Resources::Load<Template>("Melon")->Root());
    const auto whole = Shapes::Box(Vector3(1, 2, 4));
    melon.Get<MeshHolder>()->SetMesh(whole);
    const Bounds& bounds = whole->LocalBounds();
    for (const Transform* piece : melon.Get<Fracture>()->Break()->piecesRoot->Pose().Children()) {
        const Mesh& mesh = *piece->Get<MeshHolder>()->GetMesh();
        ASSERT_EQ(mesh.SubMeshCount(), 2u);
        for (const uint32_t corner : mesh.SubMesh(1)) {
            const auto& [position, normal, uv, colour] = mesh.Vertices()[corner];
            const Vector3 told = bounds.min + bounds.Size() * Vector3(colour.r, colour.g, colour.b) / 65535.0f;
            EXPECT_LT(glm::distance(told, position + piece->LocalPosition()), 1e-3f);
        }
    }
}

TEST_F(FractureTest, WithoutAMeshNothingBreaks) { EXPECT_FALSE(SceneObject::Create("ghost").Add<Fracture>().Break()); }

TEST_F(FractureTest, ADecalSticksToWhatItWasPutOn) {
    SceneObject& boss = SceneObject::Create("boss");
    boss.Pose().SetLocalScale(Vector3(3));
    SceneObject& dent = SceneObject::Create("dent");
    dent.Pose().SetLocalScale({2, 2, 1});
    const Transform& put = Decal::Put(dent, boss, {1, 2, 3}, {0, 0, -4}).Pose();
    EXPECT_EQ(put.Parent(), &boss.Pose());
    EXPECT_LT(glm::distance(put.Position(), Vector3(1, 2, 3)), 0.002f);
    EXPECT_LT(glm::distance(put.Forward(), Vector3(0, 0, -1)), 1e-5f);
    EXPECT_LT(glm::distance(put.WorldScale(), Vector3(2, 2, 1)), 1e-5f);
}

TEST_F(FractureTest, ASplineIsMeasuredAlongItsWay) {
    auto& spline = SceneObject::Create("curve").Add<Spline>();
    spline.Pose().SetPosition({0, 10, 0});
    spline.Pose().SetLocalScale(Vector3(2));
    spline.SetPoints({{0, 0, 0}, {0, 0, 1}, {0, 0, 4}});
    EXPECT_NEAR(spline.Length(), 8, 1e-3f);
    EXPECT_EQ(spline.PointAt(0), Vector3(0, 10, 0));
    EXPECT_LT(glm::distance(spline.PointAt(0.5f), Vector3(0, 10, 2)), 1e-5f) << "it runs through its points";
    struct Case {
        float distance, z;
    };
    for (const Case& c : {Case{-1, 0}, {1, 1}, {2, 2}, {5, 5}, {8, 8}, {99, 8}}) {
        EXPECT_NEAR(spline.PointAt(spline.ParameterAt(c.distance)).z, c.z, 0.01f) << c.distance;
    }

    std::vector<Vector3> quarter;  // of a circle
    for (int i = 0; i <= 8; ++i) {
        const float angle = glm::radians(11.25f * float(i));
        quarter.emplace_back(1 - std::cos(angle), 0, std::sin(angle));
    }
    spline.SetPoints(quarter);
    EXPECT_NEAR(spline.Length(), 3.14159f, 0.01f);
    EXPECT_LT(glm::distance(spline.RotationAt(0) * Direction::Forward, Direction::Forward), 0.15f);
    EXPECT_LT(glm::distance(spline.RotationAt(1) * Direction::Forward, Direction::Right), 0.15f);
    EXPECT_LT(glm::distance(spline.RotationAt(0.5f) * Direction::Forward, glm::normalize(Vector3(1, 0, 1))), 0.01f);
}
