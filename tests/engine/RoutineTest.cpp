#include "engine/core/Log.h"
#include "engine/loop/Routine.h"
#include "engine/loop/Runtime.h"
#include "engine/loop/Time.h"
#include "engine/scene/SceneObject.h"
#include "engine/tasks/Task.h"

#include <gtest/gtest.h>

namespace Engine {
namespace {

class Robin final : public Component {
public:
    static void Describe(Describer<Robin>& type) { type.Base<Component>(); }

    Routine Sing() {
        const Leave leave{&story};
        story += "a";
        co_await WaitFrame();
        story += "b";
        co_await WaitUntil([this] { return isSpring; });
        story += "c";
    }
    Routine SingTwice() {
        co_await StartRoutine(Sing());
        story += "|";
        co_await StartRoutine(Sing());
    }
    Routine Rest(RoutineWait wait) {
        co_await wait;
        story += std::to_string(Time::FrameCount());
    }
    Routine Count(Task<int> eggs) { story += std::to_string(co_await eggs); }
    Routine Fall() {
        co_await WaitFrame();
        throw InvalidOperation("fell");
    }
    Routine EndSelf() {
        const Leave leave{&story};
        co_await WaitFrame();
        Owner().DestroyNow();
        story += "x";  // it returns before it ends
        co_await WaitFrame();
        story += "never";
    }

    void OnDestroy() override {
        if (hasLastSong) StartRoutine(Sing());
    }

    bool isSpring = false, hasLastSong = false;
    std::string story;

private:
    struct Leave {
        std::string* story;
        ~Leave() { *story += "."; }
    };
};

struct RoutineTest : testing::Test {
    Runtime runtime;
    SceneObject& nest = SceneObject::Create("Nest");
    SceneObject& bird = SceneObject::Create("Robin", &nest.Pose());
    Robin& robin = bird.Add<Robin>();
};

TEST_F(RoutineTest, TakesOneStepAFrame) {
    const RoutineHandle singing = robin.StartRoutine(robin.Sing());
    EXPECT_EQ(robin.story, "a");
    runtime.Step();
    EXPECT_EQ(robin.story, "ab");
    runtime.StepFor(1);
    EXPECT_EQ(robin.story, "ab");
    robin.isSpring = true;
    runtime.Step();
    EXPECT_EQ(robin.story, "abc.");
    EXPECT_FALSE(singing.IsRunning());
}

TEST_F(RoutineTest, WaitsForGameTimeRealTimeAndOthers) {
    Time::SetScale(0.5f);
    robin.StartRoutine(robin.Rest(WaitSeconds(0.1f)));
    robin.StartRoutine(robin.Rest(WaitRealSeconds(0.1f)));
    for (int i = 0; i < 12; ++i) runtime.Step(0.02f);
    EXPECT_EQ(robin.story, "510");

    robin.story.clear();
    robin.isSpring = true;
    robin.StartRoutine(robin.SingTwice());
    for (int i = 0; i < 9; ++i) runtime.Step();
    EXPECT_EQ(robin.story, "abc.|abc.");

    const TaskSource<int> laying;
    robin.story.clear();
    robin.StartRoutine(robin.Count(laying.Task()));
    runtime.Step();
    laying.TrySet(4);
    EXPECT_EQ(robin.story, "");
    runtime.Step();
    EXPECT_EQ(robin.story, "4");
}

TEST_F(RoutineTest, EndsWithItsObjectButNotWithTheSwitch) {
    struct Case {
        const char* name;
        std::function<void(RoutineHandle&)> act;
        const char* story;
    };
    const Case cases[] = {
        {"component disabled", [&](RoutineHandle&) { robin.SetEnabled(false); }, "ab"},
        {"stopped", [](RoutineHandle& singing) { singing.Stop(); }, "a."},
        {"all stopped", [&](RoutineHandle&) { robin.StopAllRoutines(); }, "a."},
        {"parent inactive", [&](RoutineHandle&) { nest.SetActive(false), nest.SetActive(true); }, "a."},
    };
    for (const Case& c : cases) {
        robin.StopAllRoutines();
        robin.story.clear();
        RoutineHandle singing = robin.StartRoutine(robin.Sing());
        c.act(singing);
        runtime.Step();
        EXPECT_EQ(robin.story, c.story) << c.name;
    }
    robin.story.clear();
    nest.SetActive(false);
    EXPECT_FALSE(robin.StartRoutine(robin.Sing()).IsRunning());
    EXPECT_EQ(robin.story, "");

    nest.SetActive(true);
    robin.StartRoutine(robin.Rest(WaitUntil([&] {
        robin.StopAllRoutines();
        return true;
    })));
    runtime.Step();
    EXPECT_EQ(robin.story, "");

    robin.hasLastSong = true;
    bird.DestroyNow();
    EXPECT_EQ(robin.story, "");  // its memory lasts until the end of the frame
}

TEST_F(RoutineTest, OneThatFailsOrEndsItselfStopsNobodyElse) {
    SceneObject& other = SceneObject::Create("Other");
    Robin& friendly = other.Add<Robin>();
    robin.StartRoutine(robin.Fall());
    robin.StartRoutine(robin.EndSelf());
    friendly.StartRoutine(friendly.Sing());
    LogCapture log;
    runtime.Step();
    EXPECT_EQ(log.Count(LogLevel::Error), 1);
    EXPECT_EQ(friendly.story, "ab");
    runtime.Step();
    EXPECT_EQ(friendly.story, "ab");
}

}  // namespace
}  // namespace Engine
