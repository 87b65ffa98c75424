#include "engine/core/Event.h"
#include "engine/core/Log.h"
#include "engine/loop/Runtime.h"
#include "engine/scene/TreeCopy.h"

#include <gtest/gtest.h>

using namespace Engine;

namespace {

std::string calls;

// Writes down which of its hooks ran.
struct Witness : Component {
    static void Describe(Describer<Witness>& type) {
        type.Base<Component>();
        type.Field("friend", &Witness::other).Field("number", &Witness::number);
    }
    void OnWake() override {
        calls += Name() + ".wake ";
        if (whenAwake) whenAwake();
    }
    void OnEnable() override { calls += Name() + ".enable "; }
    void OnStart() override { calls += Name() + ".start "; }
    void OnUpdate() override { calls += Name() + ".update "; }
    void OnDisable() override { calls += Name() + ".disable "; }
    void OnDestroy() override { calls += Name() + ".destroy "; }

    Ref<Witness> other;
    int number = 0;
    std::function<void()> whenAwake;
};

struct SceneTest : testing::Test {
    Runtime runtime;
    void SetUp() override { calls.clear(); }

    static std::string TakeCalls() { return std::exchange(calls, {}); }
};

}  // namespace

TEST_F(SceneTest, AParentMaySwitchItsChildrenWhileItWakes) {
    SceneObject& parent = TreeCopy::CreateDetached("parent", ClassOf<Transform>());
    SceneObject& a = TreeCopy::CreateDetached("a", ClassOf<Transform>());
    SceneObject& b = TreeCopy::CreateDetached("b", ClassOf<Transform>());
    TreeCopy::AttachDetached(a, parent);
    TreeCopy::AttachDetached(b, parent);
    auto& witness = static_cast<Witness&>(parent.Add<Witness>());
    a.Add<Witness>();
    b.Add<Witness>();
    b.SetActive(false);
    witness.whenAwake = [&] {
        a.SetActive(false);
        b.SetActive(true);
    };
    EXPECT_EQ(TakeCalls(), "");
    TreeCopy::Join(parent, nullptr);
    EXPECT_EQ(TakeCalls(), "parent.wake b.wake b.enable parent.enable ");
}

TEST_F(SceneTest, AComponentStartsOnceAndOnlyWhileEnabled) {
    auto& witness = SceneObject::Create("a").Add<Witness>();
    witness.SetEnabled(false);
    EXPECT_EQ(TakeCalls(), "a.wake a.enable a.disable ");
    runtime.StepFor(0.05f);
    EXPECT_EQ(TakeCalls(), "");
    witness.SetEnabled(true);
    runtime.Step();
    EXPECT_EQ(TakeCalls(), "a.enable a.start a.update ");
    runtime.Step();
    EXPECT_EQ(TakeCalls(), "a.update ");
}

TEST_F(SceneTest, DestroyWaitsForTheEndOfTheFrame) {
    SceneObject& parent = SceneObject::Create("parent");
    Ref<Witness> child = &SceneObject::Create("child", &parent.Pose()).Add<Witness>();
    parent.Add<Witness>();
    runtime.Step();
    TakeCalls();

    parent.Destroy();
    parent.Destroy();
    EXPECT_TRUE(child);
    EXPECT_EQ(SceneObject::Find("child"), &child->Owner());
    EXPECT_EQ(TakeCalls(), "");
    runtime.Step();
    EXPECT_EQ(TakeCalls(), "child.update parent.update parent.disable child.disable parent.destroy child.destroy ");
    EXPECT_FALSE(child);
    EXPECT_TRUE(child.IsSet());
    EXPECT_EQ(SceneObject::Find("child"), nullptr);
}

TEST_F(SceneTest, AnErrorStopsNobodyElse) {
    struct Broken : Component {
        static void Describe(Describer<Broken>& type) { type.Base<Component>(); }
        void OnUpdate() override { throw InvalidOperation("broken"); }
    };
    SceneObject::Create("broken").Add<Broken>();
    SceneObject::Create("a").Add<Witness>();
    LogCapture log;
    runtime.Step();
    EXPECT_EQ(TakeCalls(), "a.wake a.enable a.start a.update ");
    EXPECT_EQ(log.Count(LogLevel::Error), 1);
}

TEST_F(SceneTest, ACopyPointsIntoItselfAndKeepsItsSwitches) {
    SceneObject& tree = SceneObject::Create("tree");
    auto& outsider = SceneObject::Create("outsider").Add<Witness>();
    auto& first = tree.Add<Witness>();
    auto& second = SceneObject::Create("leaf", &tree.Pose()).Add<Witness>();
    first.other = &second;
    second.other = &outsider;
    second.number = 7;
    second.SetEnabled(false);

    Witness& copy = Instantiate(first);
    Witness* leaf = copy.Owner().Pose().Child(0).Get<Witness>();
    EXPECT_EQ(copy.other, leaf);
    EXPECT_NE(copy.other, &second);
    EXPECT_EQ(leaf->other, &outsider);
    EXPECT_EQ(leaf->number, 7);
    EXPECT_FALSE(leaf->Enabled());
}

TEST_F(SceneTest, TurningAParentMovesWhatHangsOnIt) {
    Transform& parent = SceneObject::Create("parent").Pose();
    Transform& child = SceneObject::Create("child", &parent).Pose();
    child.SetLocalPosition({0, 0, 2});
    parent.SetLocalScale(Vector3(2));
    parent.SetAngles({0, 90, 0});
    EXPECT_LT(glm::distance(child.Position(), Vector3(4, 0, 0)), 1e-5f);

    Transform& other = SceneObject::Create("other").Pose();
    child.SetParent(&other);
    EXPECT_LT(glm::distance(child.Position(), Vector3(4, 0, 0)), 1e-5f);
    EXPECT_NEAR(child.Angles().y, 90, 1e-3);
    EXPECT_NEAR(child.WorldScale().x, 2, 1e-5);
}
