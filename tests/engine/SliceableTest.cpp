#include "engine/meshes/Sliceable.h"

#include "Shapes.h"
#include "engine/drawing/Renderable.h"
#include "engine/loop/Runtime.h"
#include "engine/meshes/MeshHolder.h"
#include "engine/meshes/MeshVolume.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/TreeCopy.h"

#include <gtest/gtest.h>

using namespace Engine;

namespace {

std::string sliceCalls;

float VolumeOf(const SceneObject& object) { return MeshVolume::Calculate(*object.Get<MeshHolder>()->GetMesh()); }

struct Listener : Component, IObjectSliced {
    static void Describe(Describer<Listener>& type) {
        type.Base<Component>().Base<IObjectSliced>();
        ENGINE_FIELDS(Listener, cutNumber);
    }
    void OnWake() override { sliceCalls += "wake:" + std::to_string(VolumeOf(Owner())).substr(0, 4) + " "; }
    void OnObjectSliced(const SliceResult& result) override {
        sliceCalls += "sliced ";
        EXPECT_EQ(result.negative, &Owner());
        if (destroysPositive) result.positive->Destroy();
    }
    int cutNumber = 0;
    bool destroysPositive = false;
};

struct SliceableTest : testing::Test {
    Runtime runtime;
    std::shared_ptr<Material> skin = std::make_shared<Material>(), inside = std::make_shared<Material>();

    SceneObject& MakeToy(std::shared_ptr<Mesh> mesh = Shapes::Box(), Transform* parent = nullptr) {
        SceneObject& toy = SceneObject::Create("toy", parent);
        toy.Add<MeshHolder>().SetMesh(std::move(mesh));
        toy.Add<MeshRenderer>().SetSharedMaterial(skin);
        return toy;
    }
    Sliceable& MakeSliceable(SceneObject& toy) {
        auto& sliceable = toy.Add<Sliceable>();
        sliceable.SetCutMaterial(inside);
        return sliceable;
    }
};

}  // namespace

TEST_F(SliceableTest, EverythingHasHappenedWhenTheCallReturns) {
    SceneObject& holder = SceneObject::Create("holder");
    holder.Pose().SetPosition({0, 10, 0});
    holder.Pose().SetAngles({0, 0, 90});  // the toy's x axis points up
    SceneObject& toy = MakeToy(Shapes::Box(), &holder.Pose());
    toy.Pose().SetLocalScale({2, 1, 1});
    const std::shared_ptr<const Mesh> whole = toy.Get<MeshHolder>()->GetMesh();
    Sliceable& sliceable = MakeSliceable(toy);
    toy.Add<Listener>().cutNumber = 7;
    sliceCalls.clear();

    sliceable.Slice({Direction::Up, Vector3(0, 10.5f, 0)}, [&](const SliceResult& result) {
        sliceCalls += "callback";
        ASSERT_TRUE(result.wasSliced);
        EXPECT_EQ(result.negative, &toy);
        EXPECT_NEAR(VolumeOf(toy), 0.75f, 1e-5f);
        EXPECT_NEAR(VolumeOf(*result.positive), 0.25f, 1e-5f);
        EXPECT_EQ(result.positive->Pose().Parent(), &holder.Pose());
        EXPECT_EQ(result.positive->Pose().LocalToWorld(), toy.Pose().LocalToWorld());
        EXPECT_EQ(result.positive->Get<Listener>()->cutNumber, 7);
        ASSERT_EQ(result.negativeMeshes.size(), 1);
        EXPECT_EQ(result.positiveMeshes[0].holder, result.positive->Get<MeshHolder>());
        ASSERT_EQ(result.negativeMeshes[0].caps.size(), 1);
        for (const Vector3& point : result.negativeMeshes[0].caps[0]) EXPECT_NEAR(point.x, 0.25f, 1e-6f);
    });
    EXPECT_EQ(sliceCalls, "wake:0.25 sliced callback");
    EXPECT_EQ(MeshVolume::Calculate(*whole), 1) << "others may still show the whole mesh";
}

TEST_F(SliceableTest, AMissChangesNothingButStillAnswers) {
    SceneObject& toy = MakeToy();
    const std::shared_ptr<const Mesh> mesh = toy.Get<MeshHolder>()->GetMesh();
    Sliceable& sliceable = MakeSliceable(toy);
    toy.Add<Listener>();
    sliceCalls.clear();
    for (const float height : {0.5f, 7.0f, -0.5f}) {
        sliceable.Slice({Direction::Up, Vector3(0, height, 0)}, [](const SliceResult& result) {
            sliceCalls += result.wasSliced || result.positive.IsSet() ? "sliced" : "missed ";
        });
    }
    EXPECT_EQ(sliceCalls, "missed missed missed ");
    EXPECT_EQ(toy.Get<MeshHolder>()->GetMesh(), mesh);
    EXPECT_EQ(toy.Get<MeshRenderer>()->SharedMaterials().size(), 1);
    EXPECT_EQ(Scene::Roots().size(), 1);
}

TEST_F(SliceableTest, ManyCutsShareOneMaterial) {
    SceneObject& toy = MakeToy();
    Sliceable& sliceable = MakeSliceable(toy);
    toy.Add<Listener>().destroysPositive = true;
    for (const float height : {0.4f, 0.3f, 0.2f}) sliceable.Slice({Direction::Up, Vector3(0, height, 0)});
    sliceable.Slice({Direction::Right, Vector3(0.4f, 0, 0)});
    runtime.Step();
    EXPECT_EQ(Scene::Roots().size(), 1);

    const Mesh& mesh = *toy.Get<MeshHolder>()->GetMesh();
    EXPECT_EQ(toy.Get<MeshRenderer>()->SharedMaterials(), (std::vector{skin, inside}));
    ASSERT_EQ(mesh.SubMeshCount(), 2);
    EXPECT_EQ(mesh.SubMesh(1).size(), 2 * 2 * 3) << "two cut faces are left";
    EXPECT_EQ(mesh.TriangleCount(), 12);
    EXPECT_LT(glm::distance(mesh.LocalBounds().max, Vector3(0.4f, 0.2f, 0.5f)), 1e-6f);
}

TEST_F(SliceableTest, CollidersFollowAtOnce) {
    SceneObject& toy = MakeToy();
    toy.Add<BoxCollider>().SetTrigger(true);
    toy.Add<MeshCollider>().SetConvex(true);
    SceneObject* shaving = nullptr;
    MakeSliceable(toy).Slice({Direction::Up, Vector3(0, 0.25f, 0)},
                             [&](const SliceResult& result) { shaving = result.positive.Get(); });

    EXPECT_EQ(toy.Get<BoxCollider>()->Size(), Vector3(1, 0.75f, 1));
    EXPECT_EQ(shaving->Get<BoxCollider>()->Centre(), Vector3(0, 0.375f, 0));
    EXPECT_TRUE(shaving->Get<BoxCollider>()->IsTrigger());
    EXPECT_TRUE(shaving->Get<MeshCollider>()->IsConvex());
    EXPECT_EQ(shaving->Get<MeshCollider>()->GetMesh(), shaving->Get<MeshHolder>()->GetMesh());
    std::vector<std::string> hits;
    for (const CastHit& hit : Physics::CastRay({0.1f, 0.4f, -5}, Direction::Forward)) {
        EXPECT_EQ(&hit.collider->Owner(), shaving);
        EXPECT_NEAR(hit.distance, 4.5f, 1e-5f);
        hits.push_back(hit.collider->GetClass().Name());
    }
    EXPECT_EQ(hits, (std::vector<std::string>{"BoxCollider", "MeshCollider"}));
}

TEST_F(SliceableTest, AChildOnOneSideStaysOnThatSide) {
    SceneObject& toy = MakeToy();
    const auto addPart = [&](const char* name, float height, SceneObject& parent) -> SceneObject& {
        SceneObject& part = MakeToy(Shapes::Box(), &parent.Pose());
        part.SetName(name);
        part.Pose().SetPosition({0, height, 0});
        part.Add<BoxCollider>();
        return part;
    };
    addPart("bell", 2, addPart("hat", 1, toy));
    addPart("cloud", 3, addPart("shoe", -1, toy));
    addPart("hidden", 1, toy).SetActive(false);

    MakeSliceable(toy).Slice({Direction::Up, Vector3(0)}, [](const SliceResult& result) {
        const auto meshesOf = [](const SceneObject& side) {
            std::string names;
            for (const MeshHolder* holder : side.GetAllBelow<MeshHolder>()) {
                if (holder->GetMesh()) names += holder->Name() + " ";
                for (const Collider* collider : holder->Owner().GetAll<Collider>()) {
                    EXPECT_EQ(collider->Enabled(), holder->GetMesh() != nullptr);
                }
            }
            return names;
        };
        EXPECT_EQ(meshesOf(*result.negative), "toy shoe ");
        EXPECT_EQ(meshesOf(*result.positive), "toy hat bell cloud ");
        EXPECT_EQ(result.negative->Pose().Find("hat"), nullptr);
        EXPECT_NE(result.positive->Pose().Find("shoe"), nullptr) << "the cloud hangs on it";
        EXPECT_NE(result.positive->Pose().Find("hidden"), nullptr);
        EXPECT_EQ(result.negativeMeshes.size(), 1);
    });
}
