#include "kit_templates/flow/FlowSequencer.h"

#include "engine/core/Log.h"
#include "engine/core/Subscriptions.h"
#include "engine/loop/Runtime.h"

#include <gmock/gmock.h>

using namespace Engine;
using namespace Kit;

namespace {

// States without screens, and a record of what happens to them: "+a" entered, "-a" exited, "~a" suspended.
struct FlowSequencerTest : testing::Test {
    FlowSequencerTest() {
        hearing.Add(flow.OnEnterState(), [this](ISequencerState& state) { heard += "+" + state.StateAlias(); });
        hearing.Add(flow.OnExitState(), [this](ISequencerState& state) { heard += "-" + state.StateAlias(); });
        hearing.Add(a.OnSuspendEvent(), [this] { heard += "~a"; });
        hearing.Add(a.OnUnsuspendEvent(), [this] { heard += "^a"; });
        flow.SetState("a");
        heard.clear();
    }

    std::string Close() {
        flow.CloseCurrentState();
        return std::exchange(heard, {});
    }
    std::string Execute(const std::string& alias) {
        flow.ExecuteTransition(alias);
        return std::exchange(heard, {});
    }

    Runtime runtime;
    FlowSequencer flow;
    ISequencerState &a = flow.CreateState("a"), &b = flow.CreateState("b"), &c = flow.CreateState("c");
    const Predicate never = [] { return false; };
    std::string heard;
    Subscriptions hearing;
};

TEST_F(FlowSequencerTest, TriesTransitionsByPriorityThenInTheirOrder) {
    const auto asks = [this](const char* name, bool passes) -> Predicate {
        return [=, this] { return heard += name, passes; };
    };
    a.GoesTo(b, TransitionPriority::Low, {asks("5", true)})
        .GoesTo(b, {asks("2", true), asks("3", false), asks("not asked", true)})
        .GoesTo(c, "named", {asks("4", true)})
        .GoesTo(b, TransitionPriority::High, {asks("1", false)});
    EXPECT_EQ(Close(), "1234-a+c");
}

TEST_F(FlowSequencerTest, WithoutAnOpenWayItComplainsAndTakesTheDefaultOrStays) {
    const int errors = Log::ErrorCount();
    a.GoesTo(b, {never});
    EXPECT_EQ(Close(), "");
    a.MakeTransition(c).AddPredicates(never).SetIsDefault(true);
    EXPECT_EQ(Close(), "-a+c");
    EXPECT_EQ(Log::ErrorCount(), errors + 2);

    EXPECT_THROW(flow.SetState("d"), ArgumentError);
    c.SetCurrentExitType(static_cast<StateExitType>(2));
    EXPECT_THROW(Close(), InvalidOperation);
}

TEST_F(FlowSequencerTest, ANamedTransitionIgnoresPredicatesAndTheStatesOwnComesFirst) {
    a.GoesTo(b, "go", {never});
    c.GoesAfterAnyState("go", StateExitType::Rollback, {never});
    EXPECT_EQ(Execute("unknown"), "");
    EXPECT_EQ(Execute("go"), "-a+b");
    EXPECT_EQ(Execute("go"), "-b+c");
    EXPECT_EQ(Close(), "-c+b");
    EXPECT_EQ(flow.GetTransitionsWithAlias("go").size(), 2u);
}

TEST_F(FlowSequencerTest, RollsBackThroughTheLastFiftyStates) {
    for (int i = 0; i < 60; ++i) flow.SetState(i % 2 ? &c : &b, false, StateExitType::Rollback);
    heard.clear();
    for (int i = 0; i < 49; ++i) ASSERT_EQ(Close(), i % 2 ? "-b+c" : "-c+b") << i;
    EXPECT_EQ(Close(), "");
}

TEST_F(FlowSequencerTest, SkippedAndSuspendedStatesAreNeitherEnteredNorExited) {
    a.GoesTo(b, "on");
    a.MakeTransition(c).SetAlias("aside").SetShouldSuspendState(true);
    EXPECT_EQ(Execute("aside"), "~a+c");
    a.SetSuspended(true);
    EXPECT_EQ(Close(), "-c^a");

    a.SetSuspended(false);
    b.SetStateSkip(StateSkipType::Rollback);
    EXPECT_EQ(Execute("on"), "-a+a");
    b.SetStateSkip(StateSkipType::Exit);
    c.GoesAfter(b);
    EXPECT_EQ(Execute("on"), "-a+c");
}

TEST_F(FlowSequencerTest, AReplacementTakesOverTheWaysInAndOut) {
    a.GoesTo(b);
    b.GoesTo(c).GoesAfterAnyState("old");
    const auto replacement = std::make_shared<SequencerState>();
    flow.ReplaceState(b, replacement);
    EXPECT_EQ(flow.GetState("b"), replacement.get());
    EXPECT_EQ(flow.GetTransitionsToState(*replacement).size(), 1u);
    EXPECT_EQ(Close(), "-a+b");
    EXPECT_EQ(Close(), "-b+c");
    EXPECT_EQ(Execute("old"), "-c+b") << "the replaced state lives on";

    const auto twin = std::make_shared<SequencerState>();
    twin->Copy(a);
    flow.AddStates({twin, replacement});
    EXPECT_THAT(flow.States(), testing::ElementsAre(&a, &c, replacement.get()));
}

}  // namespace
