/*
 * Tests when and on which thread the Scheduler makes its calls. Tasks belong to a target object
 * and advance with Runtime::Step, so a test schedules something, steps a number of frames and
 * compares the frame numbers noted by Clock. The default step of 0.25 seconds can be stored
 * exactly as a float, which keeps the expected frames free of rounding. Other tests cover pausing,
 * errors, targets that die early, and the start and end of the shared instance.
 */
#include "engine/core/Log.h"
#include "engine/loop/Runtime.h"
#include "engine/loop/Time.h"
#include "engine/scene/SceneObject.h"
#include "framework/scheduling/Scheduler.h"

#include <gtest/gtest.h>

#include <thread>

using namespace Engine;
using namespace Tambrel;

namespace {

// Writes down in which frames it was called.
struct Clock {
    int frame = 0;
    std::string calls;
    void Ring() { calls += std::to_string(frame) + " "; }
    void Break() { throw InvalidOperation("broken clock"); }
};

struct SchedulerTest : testing::Test {
    Runtime runtime;
    IScheduler& scheduler = Scheduler::Instance();
    Clock clock;

    // The frame number is raised before the step, so a call made during the first step notes 1.
    void Step(int frames, float seconds = 0.25f) {
        for (int i = 0; i < frames; ++i) {
            ++clock.frame;
            runtime.Step(seconds);
        }
    }
};

}  // namespace

TEST_F(SchedulerTest, RepeatsWithoutLosingTime) {
    scheduler.ScheduleMethod(&clock, {&clock, &Clock::Ring}, 0.25f);
    Step(6, 0.1875f);
    // Time left over is carried on: 0.375 in frame 2 leaves 0.125, frame 3 reaches 0.3125, frame 4
    // exactly 0.25. Frame 5 stands at 0.1875 and makes no call.
    EXPECT_EQ(clock.calls, "2 3 4 6 ");
    scheduler.UnscheduleMethod(&clock, {&clock, &Clock::Ring});
    Step(2);
    EXPECT_EQ(clock.calls, "2 3 4 6 ");
}

TEST_F(SchedulerTest, ASecondRequestForTheSameMethodSetsItsTimeAnew) {
    scheduler.ScheduleMethod(&clock, {&clock, &Clock::Ring}, 0.5f);
    Step(1);
    // The same target and method keep one task, whose time starts again at 0. Three more steps
    // reach 0.75 in frame 4.
    scheduler.ScheduleMethod(&clock, {&clock, &Clock::Ring}, 0.75f);
    Step(4);
    EXPECT_EQ(clock.calls, "4 ");
}

TEST_F(SchedulerTest, CallsOnceAfterTheDelayForEachRequest) {
    scheduler.CallMethodWithDelay(&clock, {&clock, &Clock::Ring}, 0.5f);
    // Unlike ScheduleMethod, an identical request here makes a second task, so both ring in frame
    // 2.
    scheduler.CallMethodWithDelay(&clock, {&clock, &Clock::Ring}, 0.5f);
    const auto unwanted = scheduler.CallMethodWithDelay(&clock, {&clock, &Clock::Ring}, 0);
    // Removing by task leaves the other two alone, although target and method are the same.
    scheduler.UnscheduleTask(unwanted);
    Step(4);
    EXPECT_EQ(clock.calls, "2 2 ");
}

TEST_F(SchedulerTest, PausedCallsAndStandingTime) {
    Clock real, everyFrame;
    scheduler.ScheduleMethod(&clock, {&clock, &Clock::Ring}, 0.5f);
    // The last argument makes the task follow real time, so it goes on while the time scale is 0.
    scheduler.ScheduleMethod(
        &real, [&] { real.calls += std::to_string(clock.frame) + " "; }, 0.5f, true);
    scheduler.ScheduleMethod(&everyFrame, [&] { everyFrame.calls += "."; });
    Step(1);
    Time::SetScale(0);
    Step(4);
    Time::SetScale(1);
    scheduler.PauseAllMethodForTarget(&clock);
    Step(3);
    scheduler.UnpauseAllMethodForTarget(&clock);
    Step(1);
    // Clock gathers 0.25 in frame 1, stands still in frames 2 to 5, is paused in 6 to 8 and
    // reaches 0.5 in frame 9.
    EXPECT_EQ(clock.calls, "9 ");
    EXPECT_EQ(real.calls, "2 4 6 8 ");
    EXPECT_EQ(everyFrame.calls, ".........");

    scheduler.PauseMethod(&clock, {&clock, &Clock::Ring});
    Step(4);
    scheduler.UnpauseMethod(&clock, {&clock, &Clock::Ring});
    // Pausing a single method adds no time either: frames 14 and 15 supply the 0.5.
    Step(2);
    EXPECT_EQ(clock.calls, "9 15 ");
}

TEST_F(SchedulerTest, AnErrorStopsNobodyElse) {
    LogCapture log;
    scheduler.ScheduleMethod(&clock, {&clock, &Clock::Break});
    scheduler.ScheduleMethod(&clock, {&clock, &Clock::Ring});
    Step(2);
    EXPECT_EQ(clock.calls, "1 2 ");
    // A task that throws is logged and stays scheduled, so it fails again in the second frame.
    EXPECT_EQ(log.Count(LogLevel::Error), 2);
}

TEST_F(SchedulerTest, NobodyIsCalledAfterTheirEnd) {
    auto dying = std::make_unique<Clock>();
    // This call removes and deletes a target whose own call is due in the same frame, so the
    // scheduler must not use that task afterwards.
    scheduler.CallMethodFromMainThread(&clock, [&] {
        scheduler.UnscheduleAllMethodForTarget(dying.get());
        dying.reset();
    });
    scheduler.CallMethodFromMainThread(dying.get(), {dying.get(), &Clock::Ring});  // would come in the same frame

    SceneObject& object = SceneObject::Create("gone");
    scheduler.CallMethodFromMainThread(&object, [&] { clock.Ring(); });
    const auto later = scheduler.CallMethodWithDelay(&object, {&clock, &Clock::Ring}, 1);
    // The tasks of a destroyed scene object lapse without being unscheduled.
    object.DestroyNow();
    Step(2);
    EXPECT_EQ(clock.calls, "");
    // A task that has ended has no time left, even though just 0.5 of its 1 second went by.
    EXPECT_EQ(later->GetRemainingTime(), 0);
}

TEST_F(SchedulerTest, OtherThreadsReachTheMainOne) {
    std::thread::id calledOn;
    std::thread([&] {
        scheduler.CallMethodFromMainThread(&clock, [&] { calledOn = std::this_thread::get_id(); });
    }).join();
    // The request was made on a thread that has already ended; the call runs on the one that steps
    // the runtime.
    Step(1);
    EXPECT_EQ(calledOn, std::this_thread::get_id());
}

// Does without the fixture, which would create the Scheduler on the main thread first.
TEST(SchedulerStartTest, MayBeNeededFirstOnAnotherThread) {
    Runtime runtime;
    bool isCalled = false;
    std::thread([&] { Scheduler::Instance().CallMethodFromMainThread(&runtime, [&] { isCalled = true; }); }).join();
    runtime.StepFor(0.1f);
    EXPECT_TRUE(isCalled);
}

TEST(SchedulerStartTest, IsForgottenAtItsEnd) {
    // Declared outside the block, because the end callback writes to it while the runtime is being
    // destroyed.
    bool isForgotten = false;
    {
        Runtime runtime;
        EXPECT_EQ(Scheduler::InstanceIfExist(), nullptr);
        Run::AtEnd([&] { isForgotten = Scheduler::InstanceIfExist() == nullptr; });  // after the services
        Scheduler::Instance();
    }
    EXPECT_TRUE(isForgotten);
}

TEST_F(SchedulerTest, ANewObjectDoesNotTakeOverTheCallsOfTheOneInItsPlace) {
    struct Timer : Object {};
    std::optional<Timer> target;
    // The second emplace destroys the first Timer and builds another in the same storage. The
    // address is the same, but the task of the old one must not ring for the new one.
    for (int i = 0; i < 2; ++i) scheduler.ScheduleMethod(&target.emplace(), {&clock, &Clock::Ring});
    Step(1);
    EXPECT_EQ(clock.calls, "1 ");
}

TEST_F(SchedulerTest, KnowsATargetByAnyOfItsBases) {
    struct Alarm {
        virtual ~Alarm() = default;
    };
    struct Lamp {
        virtual ~Lamp() = default;
    };
    struct Bedside : Alarm, Lamp {
    } bedside;
    const auto task = scheduler.CallMethodWithDelay(&bedside, {&clock, &Clock::Ring}, 1);
    Step(1);
    EXPECT_EQ(task->GetRemainingTime(), 0.75f);
    // A negative step gives time back, but no more than the full delay: 0.75 + 2 is limited to 1.
    task->CustomUpdate(-2);
    EXPECT_EQ(task->GetRemainingTime(), 1);
    // As Lamp is the second base, this pointer can hold another address than &bedside, yet it must
    // lead to the same target.
    scheduler.UnscheduleAllMethodForTarget(static_cast<Lamp*>(&bedside));
    Step(4);
    EXPECT_EQ(clock.calls, "");
}
