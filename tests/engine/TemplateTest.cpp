#include "TestFolder.h"
#include "engine/core/Log.h"
#include "engine/json/Json.h"
#include "engine/loop/Runtime.h"
#include "engine/maths/Rotation.h"
#include "engine/resources/AssetCopy.h"
#include "engine/resources/AssetReference.h"
#include "engine/resources/Preloader.h"
#include "engine/resources/TextAsset.h"
#include "engine/resources/YamlFiles.h"
#include "engine/scene/TreeCopy.h"
#include "engine/storage/Files.h"
#include "engine/tasks/Workers.h"

#include <gtest/gtest.h>

using namespace Engine;

namespace {

struct IAimed {
    virtual ~IAimed() = default;
};

struct TestMuzzle : Component, IAimed {
    static void Describe(Describer<TestMuzzle>& type) { type.Base<Component>().Base<IAimed>(); }
};
ENGINE_REGISTER(TestMuzzle);

struct TestRewards : DataAsset {
    static void Describe(Describer<TestRewards>& type) {
        type.Base<DataAsset>();
        ENGINE_FIELDS(TestRewards, coins, next, muzzle);
    }
    int coins = 10;
    std::shared_ptr<TestRewards> next;
    Ref<TestMuzzle> muzzle;
};
ENGINE_REGISTER(TestRewards);

struct TestCannon : Component {
    static void Describe(Describer<TestCannon>& type) {
        type.Base<Component>();
        ENGINE_FIELDS(TestCannon, power, aimed);
        type.Property<Ref<SceneObject>>(
            "barrel", [](const TestCannon& cannon) { return cannon.barrel; },
            [](TestCannon& cannon, Ref<SceneObject> barrel) { cannon.barrel = barrel; });
        ENGINE_FIELDS(TestCannon, self, smoke, rewards);
    }
    void OnWake() override { powerWhenAwake = power; }
    float power = 1, powerWhenAwake = 0;
    Ref<IAimed> aimed;
    Ref<SceneObject> barrel;
    Ref<TestCannon> self;
    Ref<TestMuzzle> smoke;
    std::shared_ptr<TestRewards> rewards;
};
ENGINE_REGISTER(TestCannon);

struct TestShop : Component {
    static void Describe(Describer<TestShop>& type) {
        type.Base<Component>();
        ENGINE_FIELDS(TestShop, later, lost);
    }
    AssetReference<TestRewards> later, lost;
};
ENGINE_REGISTER(TestShop);

struct TestRectangle : Transform {
    static void Describe(Describer<TestRectangle>& type) {
        type.Base<Transform>();
        ENGINE_FIELDS(TestRectangle, width);
    }
    float width = 0;
};
ENGINE_REGISTER(TestRectangle);

// A content folder of its own that tests write files into.
struct TemplateTest : testing::Test {
    Runtime runtime;
    TestFolder folder;

    void SetUp() override { Resources::SetRoot(folder); }
};

}  // namespace

TEST_F(TemplateTest, AFileBecomesATreeWhoseFieldsAreSetBeforeItWakes) {
    folder.Write("Vfx/Smoke.yaml", "components: [TestMuzzle]");
    folder.Write("Data/Big.yaml", "{class: TestRewards, coins: 500, next: {coins: 7}, muzzle: {template: Vfx/Smoke}}");
    folder.Write("Cannon.yaml", R"(
layer: UI
position: [0, 1, 0]
rotation: [0, 90, 0]
scale: 2
components:
  - class: TestCannon
    power: 5
    aimed: Barrel/Muzzle
    barrel: Barrel
    self: .
    smoke: {template: Vfx/Smoke}
    rewards: Data/Big
  - {class: TestMuzzle, enabled: false}
children:
  - name: Barrel
    children:
      - {name: Muzzle, active: false, layer: Default, components: [TestMuzzle]}
  - {name: Panel, components: [{class: TestRectangle, position: [3, 0, 0], width: 4}]}
)");
    LogCapture log;
    const auto cannon = Resources::Load<Template>("Cannon");
    ASSERT_TRUE(cannon);
    SceneObject& object = Instantiate(cannon->Root());
    EXPECT_EQ(log.Text(), "");

    EXPECT_EQ(object.Name(), "Cannon");
    EXPECT_LT(glm::distance(object.Pose().PointToWorld({0, 0, 1}), Vector3(2, 1, 0)), 1e-5f);
    SceneObject& barrel = object.Pose().Find("Barrel")->Owner();
    SceneObject& muzzle = barrel.Pose().Find("Muzzle")->Owner();
    EXPECT_EQ(barrel.Layer(), Layer::UI);
    EXPECT_EQ(muzzle.Layer(), Layer::Default);
    EXPECT_FALSE(muzzle.IsActiveSelf());
    EXPECT_FALSE(object.Get<TestMuzzle>()->Enabled());
    const auto* panel = dynamic_cast<TestRectangle*>(object.Pose().Find("Panel"));
    ASSERT_TRUE(panel);
    EXPECT_EQ(panel->width, 4);
    EXPECT_EQ(panel->LocalPosition(), Vector3(3, 0, 0));

    const auto& component = *object.Get<TestCannon>();
    EXPECT_EQ(component.powerWhenAwake, 5);
    EXPECT_EQ(component.aimed.Get(), muzzle.Get<IAimed>());
    EXPECT_EQ(component.barrel, &barrel);
    EXPECT_EQ(component.self, &component);
    EXPECT_EQ(component.smoke.Get(), Resources::LoadTemplate<TestMuzzle>("Vfx/Smoke"));
    ASSERT_TRUE(component.rewards && component.rewards->next);
    EXPECT_EQ(component.rewards, Resources::Load<TestRewards>("Data/Big"));
    EXPECT_EQ(component.rewards->Name(), "Big");
    EXPECT_EQ(component.rewards->coins, 500);
    EXPECT_EQ(component.rewards->next->coins, 7);
    EXPECT_EQ(component.rewards->muzzle, component.smoke);

    const std::shared_ptr<TestRewards> copy = CopyAsset(*component.rewards);
    EXPECT_EQ(copy->coins, 500);
    EXPECT_EQ(copy->next, component.rewards->next);
    copy->coins = 1;
    EXPECT_EQ(component.rewards->coins, 500);
}

TEST_F(TemplateTest, ANestedTemplateIsCopiedWithChanges) {
    folder.Write("Gun.yaml", R"(
components: [{class: TestCannon, power: 2, aimed: Muzzle}]
children: [{name: Muzzle, position: [0, 0, 1], components: [TestMuzzle]}]
)");
    folder.Write("Fort.yaml", R"(
name: Fort
children:
  - {template: Gun, position: [1, 0, 0]}
  - template: Gun
    name: Second
    active: false
    components: [{class: TestCannon, power: 9}, TestMuzzle]
    children:
      - {name: Muzzle, position: [0, 0, 4]}
      - {name: Flag}
)");
    const auto fort = Resources::Load<Template>("Fort");
    ASSERT_TRUE(fort);
    const Transform& first = fort->Root().Pose().Child(0);
    const Transform& second = fort->Root().Pose().Child(1);
    EXPECT_EQ(first.Name(), "Gun");
    EXPECT_EQ(first.Get<TestCannon>()->power, 2);
    EXPECT_EQ(first.LocalPosition(), Vector3(1, 0, 0));
    EXPECT_EQ(first.Find("Muzzle")->LocalPosition(), Vector3(0, 0, 1));

    EXPECT_FALSE(second.Owner().IsActiveSelf());
    ASSERT_EQ(second.ChildCount(), 2u);
    EXPECT_EQ(second.Owner().GetAll<TestCannon>().size(), 1u);
    EXPECT_EQ(second.Get<TestCannon>()->power, 9);
    EXPECT_EQ(second.Find("Muzzle")->LocalPosition(), Vector3(0, 0, 4));
    EXPECT_EQ(second.Get<TestCannon>()->aimed.Get(), second.Find("Muzzle")->Get<TestMuzzle>());
    EXPECT_TRUE(second.Get<TestMuzzle>());
}

TEST_F(TemplateTest, TemplatesMayPointToEachOtherButNotContainEachOther) {
    folder.Write("A.yaml", "components: [{class: TestCannon, self: {template: B}}]");
    folder.Write("B.yaml", "components: [{class: TestCannon, self: {template: A}}]");
    folder.Write("Snake.yaml", "children: [{template: Snake}]");
    const auto* a = Resources::LoadTemplate<TestCannon>("A");
    ASSERT_TRUE(a && a->self);
    EXPECT_EQ(a->self->self, a);

    LogCapture log;
    EXPECT_TRUE(Resources::Load<Template>("Snake"));
    EXPECT_TRUE(log.Contains("Snake"));
}

TEST_F(TemplateTest, AnAssetReferenceLoadsWhenAskedTo) {
    folder.Write("Data/Small.yaml", "{class: TestRewards, coins: 1}");
    folder.Write("Shop.yaml", "{components: [{class: TestShop, later: Data/Small, lost: Data/None}]}");
    LogCapture log;
    auto& shop = Instantiate(*Resources::LoadTemplate<TestShop>("Shop"));
    EXPECT_EQ(log.Count(LogLevel::Error), 1);
    EXPECT_TRUE(log.Contains("TestShop.lost: There is no TestRewards at \"Data/None\"."));

    const auto loading = shop.later.Load();
    EXPECT_FALSE(loading.IsOver());
    EXPECT_FALSE(shop.later.Loaded());
    runtime.Step();
    EXPECT_TRUE(loading.IsOver());
    const std::shared_ptr<TestRewards> rewards = shop.later.Loaded();
    ASSERT_TRUE(rewards);
    shop.later.Release();
    EXPECT_FALSE(shop.later.Loaded());
    EXPECT_EQ(Resources::Load<TestRewards>("Data/Small"), rewards);
}

TEST_F(TemplateTest, ASceneTakesThePlaceOfTheLastOne) {
    static std::string ready;
    [[maybe_unused]] static const bool areAdded[] = {
        Run::BeforeFirstScene(2, "Birds", [] { ready += "birds "; }),
        Run::BeforeFirstScene(2, "Ants", [] { ready += "ants "; }),
        Run::BeforeFirstScene(1, "Trees", [] { ready += "trees "; }),
    };
    folder.Write("Park.yaml", "name: Park");
    SceneObject::Create("visitor").KeepAcrossScenes();
    SceneObject::Create("ruin");
    EXPECT_THROW(Scene::Load("Nowhere"), InvalidOperation);
    EXPECT_TRUE(SceneObject::Find("ruin"));

    Scene::Load("Park");
    const Ref<SceneObject> park = Scene::Load("Park");
    EXPECT_EQ(ready, "trees ants birds ");
    EXPECT_EQ(Scene::Roots(), (std::vector{SceneObject::Find("visitor"), park.Get()}));
}

TEST_F(TemplateTest, WhatOnlyTheLastLevelNeededIsUnloaded) {
    folder.Write("Old.yaml",
                 "{name: old, children: [{name: pointer, components: [{class: TestCannon, "
                 "smoke: {template: Smoke}, rewards: Data/Small}]}]}");
    folder.Write("Smoke.yaml", "{components: [TestMuzzle]}");
    folder.Write("Used.yaml", "{name: used}");
    folder.Write("Both.yaml", "{name: both}");
    folder.Write("Data/Small.yaml", "{class: TestRewards, coins: 1}");
    const auto load = [](const char* path) { return std::weak_ptr(Resources::Load<Template>(path)); };
    const auto beginLevel = [this] {
        Resources::SetMostBytes(0);
        runtime.Step();
    };

    const auto old = load("Old"), smoke = load("Smoke"), used = load("Used"), both = load("Both");
    const Ref<SceneObject> copy = &Instantiate(old.lock()->Root());
    const std::shared_ptr<Template> user = used.lock();
    beginLevel();
    EXPECT_FALSE(old.expired() || smoke.expired() || used.expired() || both.expired()) << "the level needs them";

    load("Both");
    Resources::Unload("Smoke");
    beginLevel();
    EXPECT_TRUE(old.expired());
    EXPECT_FALSE(both.expired()) << "the new level needs it too";
    EXPECT_EQ(load("Used").lock(), user) << "somebody holds it";
    const auto& cannon = *copy->GetBelow<TestCannon>();
    EXPECT_TRUE(cannon.smoke) << "a copy points to it";
    EXPECT_EQ(Resources::Load<TestRewards>("Data/Small"), cannon.rewards);
    EXPECT_TRUE(load("Old").lock()) << "it can be loaded anew";

    Resources::SetMostBytes(1'000'000);
    runtime.Step();
    EXPECT_FALSE(both.expired()) << "there is room enough";
}

TEST_F(TemplateTest, ATemplateIsLoadedAheadOneFileAFrame) {
    folder.Write("Data/Whole.yaml",
                 "{components: [{class: TestShop, later: Data/Later}, {class: TestCannon, rewards: Data/Small}], "
                 "children: [{template: Data/Part}, {template: Data/Other}]}");
    folder.Write("Data/Part.yaml", "{children: [{template: Data/Other}]}");
    folder.Write("Data/Other.yaml", "{name: other}");
    folder.Write("Data/Small.yaml", "{class: TestRewards, coins: 1}");
    folder.Write("Data/Later.yaml", "{class: TestRewards, coins: 2}");
    const std::vector<std::string> files = {"Data/Whole", "Data/Part", "Data/Other", "Data/Small"};
    const auto countLoaded = [&] { return std::ranges::count_if(files, &Resources::IsLoaded); };
    const auto step = [&] {
        Resources::SetMostBytes(0);
        runtime.Step();
    };

    LogCapture log;
    Preloader ahead;
    ahead.Load({"Data/Nothing", "Data/Whole"});
    for (int frame = 0; frame < 20; ++frame) {
        const auto before = countLoaded();
        ahead.Step();
        EXPECT_LE(countLoaded() - before, 1) << frame;
        step();
    }
    EXPECT_TRUE(ahead.IsDone());
    EXPECT_EQ(countLoaded(), 4);
    EXPECT_FALSE(Resources::IsLoaded("Data/Later")) << "it is only named";
    EXPECT_EQ(log.Text(), "");

    ahead.Load({});
    step();
    EXPECT_FALSE(Resources::IsLoaded("Data/Whole"));
}

TEST_F(TemplateTest, OnlyWhatIsThereIsLoadedAndOnlyOnce) {
    folder.Write("Data/Small.yaml", "{class: TestRewards, coins: 1}");
    folder.Write("Data/Broken.yaml", "class: [");
    folder.Write("Data/Note.txt", "hello");
    folder.Write("TestRewards.yaml", "{class: TestRewards, coins: 3}");
    LogCapture log;
    const auto small = Resources::Load<TestRewards>("Data/Small");
    EXPECT_EQ(Resources::Load<TestRewards>("Data/Small"), small);
    EXPECT_EQ(Resources::Load<Asset>("Data/Small"), small);
    EXPECT_FALSE(Resources::Load<Template>("Data/Small"));
    EXPECT_FALSE(Resources::Load<TestRewards>("Data/None"));
    EXPECT_EQ(Resources::Load<TextAsset>("Data/Note")->Text(), "hello");
    EXPECT_EQ(log.Text(), "");

    EXPECT_FALSE(Resources::Load<TestRewards>("Data/Broken"));
    EXPECT_FALSE(Resources::Load<TestRewards>("Data/Broken"));
    EXPECT_EQ(log.Count(LogLevel::Error), 1);
    EXPECT_TRUE(log.Contains("Data/Broken.yaml"));

    EXPECT_EQ(Resources::LoadSettings<TestRewards>()->coins, 3);
    Resources::UnloadAll();
    Files::Delete(folder / "TestRewards.yaml");
    const auto defaults = Resources::LoadSettings<TestRewards>();
    EXPECT_EQ(defaults->coins, 10);
    EXPECT_EQ(Resources::LoadSettings<TestRewards>(), defaults);
    EXPECT_NE(Resources::Load<TestRewards>("Data/Small"), small);
    EXPECT_EQ(small->coins, 1);
}

TEST_F(TemplateTest, AWorkerReadsFilesAheadAsTheyAre) {
    folder.Write("Data/Broken.yaml", "class: [");
    folder.Write("Data/Prices.yaml",
                 "{name: '007', coins: -5, ratio: 0.1, size: +5.00, isOpen: true, none: ~, steps: [1e9]}");
    const std::string file = Resources::Root() + "/Data/Prices.yaml";
    const std::string before = PrintJson(YamlFiles::Read(file));
    YamlFiles::ReadAhead();
    Workers::Finish();
    Files::Delete(file);
    EXPECT_EQ(PrintJson(YamlFiles::Read(file)), before);
}
