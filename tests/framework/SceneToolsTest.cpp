/*
 * Tests helpers that work on scene objects: finding components, setting layers and positions,
 * scaling, previews, material lightmaps and a collider that follows its rectangle. The fixture
 * builds one chain, Table above Box above Toy, which the tests change and then look at from its
 * different levels. Some effects, such as a preview or a resized collider, appear after the
 * runtime has made a step, so those tests call Step before they check.
 */
#include "TestFolder.h"
#include "engine/canvas/Canvas.h"
#include "engine/drawing/DrawList.h"
#include "engine/drawing/Renderable.h"
#include "engine/loop/Runtime.h"
#include "engine/maths/Numbers.h"
#include "engine/physics/Collider.h"
#include "engine/sound/SoundSource.h"
#include "framework/extensions/ArrayExtension.h"
#include "framework/extensions/EngineClassesExtension.h"
#include "framework/extensions/MaterialExtension.h"
#include "framework/extensions/SceneObjectExtension.h"
#include "framework/utilities/Box2dColliderScaler.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

namespace {

struct SceneToolsTest : testing::Test {
    // The runtime has to exist before the objects, and each object before the one placed under it.
    Runtime runtime;
    SceneObject& table = SceneObject::Create("Table");
    SceneObject& box = SceneObject::Create("Box", &table.Pose());
    SceneObject& toy = SceneObject::Create("Toy", &box.Pose());
};

}  // namespace

TEST_F(SceneToolsTest, FindsComponents) {
    using namespace SceneObjectExtension;
    Ref<BoxCollider> ofTable, ofBox, ofToy;
    // The component is added when the object has none, and the Ref is set to it.
    GetRequiredComponent(table, ofTable);
    GetRequiredComponent(box, ofBox);
    // After this ofToy refers to a destroyed component, which the array checks below rely on.
    DestroyNow(GetRequiredComponent(toy, ofToy));
    const BoxCollider& second = toy.Add<BoxCollider>();
    // The two sides are not treated alike: an empty entry in the first array is passed over, one
    // in the second makes the arrays differ.
    EXPECT_TRUE(ArrayExtension::ArrayEqual<BoxCollider>({ofTable, ofToy}, {ofTable, ofBox}));
    EXPECT_FALSE(ArrayExtension::ArrayEqual<BoxCollider>({ofTable, ofBox}, {ofTable, ofToy}));
    // The stale Ref is replaced by the collider that toy already has, so no further one is added.
    EXPECT_EQ(&GetRequiredComponent(toy, ofToy), &second);

    // The search starts above toy and passes over inactive objects, so it moves from box to table
    // once box is switched off.
    EXPECT_EQ(GetComponentOnlyInParent<Collider>(toy), ofBox.Get());
    box.SetActive(false);
    EXPECT_EQ(GetComponentOnlyInParent<Collider>(toy), ofTable.Get());

    EXPECT_TRUE(ArrayExtension::ArrayContains<BoxCollider>({ofBox}, ofBox));
    // Looking for null finds nothing, even though the array has an empty entry.
    EXPECT_FALSE(ArrayExtension::ArrayContains<BoxCollider>({ofBox, nullptr}, nullptr));
    // Unlike GetComponentOnlyInParent, this search begins with the object itself.
    EXPECT_EQ(FindComponentInParent<BoxCollider>(&toy), &second);
    EXPECT_EQ(FindComponentInChildren<BoxCollider>(&box), ofBox.Get());
    BoxCollider* active = nullptr;
    // This search wants active objects. The Find functions around it also return colliders on the
    // inactive box and below.
    EXPECT_FALSE(TryGetComponentInChildren(box, active));
    std::vector<BoxCollider*> all;
    FindComponentsInChildren(&table, all);
    EXPECT_EQ(all.size(), 3u);
    EXPECT_TRUE(GetAllObjectsInScene<BoxCollider>().empty() && GetAllObjectsInScene(ClassOf<BoxCollider>()).empty());

    EXPECT_EQ(EngineClassesExtension::GetRootComponent<BoxCollider>(), ofTable.Get());
    // An object kept across scenes is no longer found among the scene's roots.
    table.KeepAcrossScenes();
    EXPECT_EQ(EngineClassesExtension::GetRootComponent<BoxCollider>(), nullptr);
}

TEST_F(SceneToolsTest, SortsAndLayersWholeTrees) {
    using namespace SceneObjectExtension;
    const Renderable& mesh = toy.Add<MeshRenderer>();
    const Canvas& canvas = box.Add<Canvas>();
    SetLayerRecursively(&table, Layer::UI);
    SetSortingLayerRecursively(&table, 4, 7);
    // Without an order argument the layer changes and the order 7 set before is kept.
    SetSortingLayerRecursively(&table, 5);
    EXPECT_EQ(toy.Layer(), Layer::UI);
    EXPECT_EQ(std::pair(mesh.sortingLayer, mesh.sortingOrder), std::pair(5, 7));
    EXPECT_EQ(std::pair(canvas.sortingLayer, canvas.sortingOrder), std::pair(5, 7));
}

TEST_F(SceneToolsTest, PutsObjectsIntoPlace) {
    using namespace TransformExtension;
    using namespace EngineClassesExtension;
    table.Pose().SetPosition({1, 1, 1});
    SetLocalPositionX(toy.Pose(), 1), SetLocalPositionY(toy.Pose(), 2), SetLocalPositionZ(toy.Pose(), 3);
    // Table's offset of 1 on each axis is added: local (1, 2, 3) becomes (2, 3, 4). Going back,
    // global (1, 2, 3) becomes local (0, 1, 2).
    EXPECT_EQ(toy.Pose().Position(), Vector3(2, 3, 4));
    SetGlobalPositionX(toy.Pose(), 1), SetGlobalPositionY(toy.Pose(), 2), SetGlobalPositionZ(toy.Pose(), 3);
    EXPECT_EQ(toy.Pose().LocalPosition(), Vector3(0, 1, 2));
    LocalReset(toy.Pose(), 3);
    EXPECT_EQ(toy.Pose().LocalPosition(), Vector3(0, 0, 3));
    // The full name starts with a slash, unlike Path, and is empty for null.
    EXPECT_EQ(FullTransformName(&toy.Pose()) + FullTransformName(nullptr), "/Table/Box/Toy");

    SceneObject& panel = RectTransform::Create("Panel");
    RectTransform::From(&panel.Pose())->SetSize({40, 20});
    const SceneObject& filling = RectTransform::Create("Filling", &panel.Pose());
    FillParent(filling.Pose());
    EXPECT_EQ(RectTransform::From(&filling.Pose())->Area().Size(), Vector2(40, 20));

    EXPECT_EQ(Instantiate<SceneObject>("Prefabs/Sounds/AudioSource", &toy.Pose())->Path(), "Table/Box/Toy/AudioSource");
    EXPECT_NE(Instantiate<SoundSource>("Prefabs/Sounds/AudioSource"), nullptr);
    // Null stands both for a prefab without the requested component and for a missing prefab.
    EXPECT_EQ(Instantiate<Canvas>("Prefabs/Sounds/AudioSource"), nullptr);
    EXPECT_EQ(Instantiate<SceneObject>("Nowhere"), nullptr);
    const Ref<SceneObject> gone = &toy;
    SafeDestroy(toy);
    runtime.Step();
    EXPECT_FALSE(gone);
}

TEST_F(SceneToolsTest, FindsTheBakedLightOfAMaterial) {
    using namespace MaterialExtension;
    const TestFolder content;
    // A material counts as an AO material when its shader has the uniform _AO. The files must
    // exist and the root be set before the materials load them.
    content.Write("Shaders/Baked.glsl", "uniform sampler2D _AO;");
    content.Write("Shaders/Plain.glsl", "uniform sampler2D picture;");
    Resources::SetRoot(content);
    Material toy("Baked"), plain("Plain");
    const auto light = std::make_shared<Picture>(1, 1, std::vector<uint8_t>(4));
    EXPECT_TRUE(IsAOMaterial(toy) && !IsAOMaterial(plain));
    // Setting a lightmap on a material without that uniform does nothing, so reading it back gives
    // null.
    for (Material* material : {&toy, &plain}) SetLightmapTexture(*material, light);
    EXPECT_EQ(toy.GetPicture("_AO"), light);
    EXPECT_EQ(GetLightmapTexture(toy), light);
    EXPECT_EQ(GetLightmapTexture(plain), nullptr);
}

TEST_F(SceneToolsTest, ScalesAgainstTheParents) {
    table.Pose().SetLocalScale({2, 4, 8});
    table.Pose().SetPosition({1, 1, 1});
    // The world scale becomes 1, so the local scale cancels that of table: 1/2, 1/4 and 1/8.
    EngineClassesExtension::GlobalReset(toy.Pose(), 3);
    EXPECT_TRUE(AboutEqual(toy.Pose().LocalScale(), {0.5f, 0.25f, 0.125f}));
    EXPECT_TRUE(AboutEqual(toy.Pose().Position(), {0, 0, 3}));

    // A parent scale of 0 cannot be cancelled by dividing; the result must still be finite.
    table.Pose().SetLocalScale({0, 1, 1});
    EngineClassesExtension::SetGlobalScale(toy.Pose(), Vector3(100));
    EXPECT_TRUE(std::isfinite(toy.Pose().LocalScale().x));
}

TEST_F(SceneToolsTest, APreviewIsShownOnce) {
    toy.Add<MeshHolder>().SetMesh(std::make_shared<Mesh>());
    toy.Add<MeshRenderer>();
    toy.Pose().SetLocalPosition({0, 1, 0});
    // With table inactive, its own renderer is not listed, so the one found below is the preview.
    table.SetActive(false);
    SceneObjectExtension::Render(table, {5, 0, 0}, Quaternion(1, 0, 0, 0), Vector3(2));
    runtime.Step();
    ASSERT_EQ(Renderable::All().size(), 1u);
    DrawList list;
    Renderable::All()[0]->Show(list);
    // In each row the last number is the position. Toy's offset of 1 in y is not multiplied by the
    // scale of 2.
    EXPECT_EQ(list.Poses().at(0), (DrawList::Pose{{{2, 0, 0, 5}, {0, 2, 0, 1}, {0, 0, 2, 0}}}));
    // The preview lasts for one step, so it must be requested again for each frame it should be
    // seen in.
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
    // With the pivot in the corner, the centre lies half the size away from it: (20, 5). The depth
    // stays 1.
    EXPECT_EQ(collider.Size(), Vector3(40, 10, 1));
    EXPECT_EQ(collider.Centre(), Vector3(20, 5, 0));
}
