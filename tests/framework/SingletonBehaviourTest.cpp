/*
 * Checks which object counts as the single instance of a behaviour, and when one is created on
 * demand. Each test works inside a runtime of its own, and the scoreboard looks at the instance
 * from within a destruction.
 */
#include "engine/loop/Runtime.h"
#include "framework/scheduling/SharedBehaviour.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

namespace {

struct Judge final : SingletonBehaviour<Judge> {
    static void Describe(Describer<Judge>& type) { type.Base<SingletonBehaviour>(); }
};

struct Scoreboard final : Component {
    static void Describe(Describer<Scoreboard>& type) { type.Base<Component>(); }
    // Added after the Judge on the same object, so it goes second. Asking for the instance at that
    // moment must not create another.
    void OnDestroy() override { EXPECT_EQ(Judge::Instance(), nullptr) << "it was destroyed just before"; }
};

}  // namespace

TEST(SingletonBehaviourTest, TheFirstToWakeIsTheOne) {
    Runtime runtime;
    EXPECT_EQ(Judge::InstanceIfExist(), nullptr);
    Judge& first = SceneObject::Create("judge").Add<Judge>();
    Judge& second = SceneObject::Create("understudy").Add<Judge>();
    EXPECT_EQ(Judge::Instance(), &first);

    first.Owner().DestroyNow();
    EXPECT_FALSE(Judge::HasFoundInstance());
    // The understudy was refused when it woke and isn't promoted after the first is gone.
    EXPECT_NE(Judge::Instance(), &second);
    second.Owner().DestroyNow();
    Judge::Instance()->Owner().Add<Scoreboard>();
    Judge::Instance()->Owner().DestroyNow();
    EXPECT_EQ(Judge::Instance(), nullptr);  // the last one went, so none comes back
}

TEST(SingletonBehaviourTest, IsMadeWhenNeededAndAnewInEachRun) {
    // The second run must not find a pointer left over from the first runtime.
    for (int run = 0; run < 2; ++run) {
        Runtime runtime;
        Judge* judge = Judge::Instance();
        ASSERT_NE(judge, nullptr);
        EXPECT_EQ(judge, Judge::Instance());
        EXPECT_EQ(judge->Owner().Path(), "AutoSingletons/Judge");
        EXPECT_EQ(SharedBehaviour::Instance()->Owner().Pose().Parent(), judge->Owner().Pose().Parent());
    }
}
