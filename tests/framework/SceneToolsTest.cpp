#include "engine/drawing/DrawList.h"
#include "engine/drawing/Renderable.h"
#include "engine/loop/Runtime.h"
#include "engine/maths/Numbers.h"
#include "engine/physics/Collider.h"
#include "framework/extensions/ArrayExtension.h"
#include "framework/extensions/EngineClassesExtension.h"
#include "framework/extensions/SceneObjectExtension.h"
#include "framework/utilities/Box2dColliderScaler.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

namespace {

struct SceneToolsTest : testing::Test {
    Runtime runtime;
    SceneObject& table = SceneObject::Create("Table");
    SceneObject& box = SceneObject::Create("Box", &table.Pose());
    SceneObject& toy = SceneObject::Create("Toy", &box.Pose());
};

}  // namespace

TEST_F(SceneToolsTest, FindsComponents) {
    using namespace SceneObjectExtension;
    Ref<BoxCollider> ofTable, ofBox, ofToy;
    GetRequiredComponent(table, ofTable);
    GetRequiredComponent(box, ofBox);
    DestroyNow(GetRequiredComponent(toy, ofToy));
    const BoxCollider& second = toy.Add<BoxCollider>();
    EXPECT_TRUE(ArrayExtension::ArrayEqual<BoxCollider>({ofTable, ofToy}, {ofTable, ofBox}));
    EXPECT_FALSE(ArrayExtension::ArrayEqual<BoxCollider>({ofTable, ofBox}, {ofTable, ofToy}));
    EXPECT_EQ(&GetRequiredComponent(toy, ofToy), &second);

    EXPECT_EQ(GetComponentOnlyInParent<Collider>(toy), ofBox.Get());
    box.SetActive(false);
    EXPECT_EQ(GetComponentOnlyInParent<Collider>(toy), ofTable.Get());
}

TEST_F(SceneToolsTest, ScalesAgainstTheParents) {
    table.Pose().SetLocalScale({2, 4, 8});
    table.Pose().SetPosition({1, 1, 1});
    EngineClassesExtension::GlobalReset(toy.Pose(), 3);
    EXPECT_TRUE(AboutEqual(toy.Pose().LocalScale(), {0.5f, 0.25f, 0.125f}));
    EXPECT_TRUE(AboutEqual(toy.Pose().Position(), {0, 0, 3}));

    table.Pose().SetLocalScale({0, 1, 1});
    EngineClassesExtension::SetGlobalScale(toy.Pose(), Vector3(100));
    EXPECT_TRUE(std::isfinite(toy.Pose().LocalScale().x));
}

TEST_F(SceneToolsTest, APreviewIsShownOnce) {
    toy.Add<MeshHolder>().SetMesh(std::make_shared<Mesh>());
    toy.Add<MeshRenderer>();
    toy.Pose().SetLocalPosition({0, 1, 0});
    table.SetActive(false);
    SceneObjectExtension::Render(table, {5, 0, 0}, Quaternion(1, 0, 0, 0), Vector3(2));
    runtime.Step();
    ASSERT_EQ(Renderable::All().size(), 1u);
    DrawList list;
    Renderable::All()[0]->Show(list);
    EXPECT_EQ(list.Poses().at(0), (DrawList::Pose{{{2, 0, 0, 5}, {0, 2, 0, 1}, {0, 0, 2, 0}}}));
    runtime.Step();
    EXPECT_TRUE(Renderable::All().empty());
}

TEST_F(SceneToolsTest, AColliderFollowsItsRectangle) {
    SceneObject& panel = RectTransform::Create("Panel");
    const BoxCollider& collider = panel.Add<BoxCollider>();
    panel.Add<Box2dColliderScaler>().Reset();
    runtime.Step();
    RectTransform& area = RectTransform::Of(collider);
    area.SetPivot({0, 0});
    area.SetSize({40, 10});
    runtime.Step();
    EXPECT_EQ(collider.Size(), Vector3(40, 10, 1));
    EXPECT_EQ(collider.Centre(), Vector3(20, 5, 0));
}
