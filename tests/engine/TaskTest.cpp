#include "engine/core/Log.h"
#include "engine/loop/Runtime.h"
#include "engine/loop/Time.h"
#include "engine/tasks/MainThread.h"
#include "engine/tasks/Waiting.h"

#include <gtest/gtest.h>

#include <chrono>
#include <thread>

namespace Engine {
namespace {

struct TaskTest : testing::Test {
    ~TaskTest() override { MainThread::Clear(); }

    // Empties the queue until the task is over, as frames would.
    template <class T>
    static void RunUntilOver(const Task<T>& task) {
        const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(5);
        while (!task.IsOver() && std::chrono::steady_clock::now() < end) {
            MainThread::RunPosted();
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        ASSERT_TRUE(task.IsOver());
    }
    std::string story;
};

TEST_F(TaskTest, PostedCallsWaitForTheNextFrame) {
    LogCapture log;
    MainThread::Post([&] {
        story += "a";
        MainThread::Post([&] { story += "c"; });
    });
    MainThread::Post([] { throw InvalidOperation("broken"); });
    MainThread::Post([&] { story += "b"; });
    EXPECT_EQ(story, "");
    MainThread::RunPosted();
    EXPECT_EQ(story, "ab");
    MainThread::RunPosted();
    EXPECT_EQ(story, "abc");
    EXPECT_EQ(log.Count(LogLevel::Error), 1);
}

TEST_F(TaskTest, StartsAtOnceAndMovesOneStepAFrame) {
    const TaskSource<int> source;
    const auto inner = [](std::string* story, Task<int> number) -> Task<int> {
        *story += "inner ";
        const int got = co_await number;
        *story += "got ";
        co_return got * 2;
    };
    const auto outer = [](std::string* story, Task<int> number) -> Task<std::string> {
        *story += "outer ";
        const int doubled = co_await number;
        co_return std::to_string(doubled);
    };
    const Task<int> doubling = inner(&story, source.Task());
    const Task<std::string> writing = outer(&story, doubling), another = outer(&story, doubling);
    EXPECT_EQ(story, "inner outer outer ");

    EXPECT_TRUE(source.TrySet(21));
    EXPECT_FALSE(source.TrySet(1));
    EXPECT_FALSE(doubling.IsOver());
    MainThread::RunPosted();
    EXPECT_EQ(doubling.Result(), 42);
    EXPECT_FALSE(writing.IsOver());
    MainThread::RunPosted();
    EXPECT_EQ(writing.Result(), "42");
    EXPECT_EQ(another.Result(), "42");

    EXPECT_EQ(outer(&story, Task<int>::From(7)).Result(), "7");  // nothing to wait for
}

TEST_F(TaskTest, ValueErrorAndCancelledAreThreeThings) {
    const auto fail = []() -> Task<int> {
        throw KeyMissing("lost");
        co_return 1;
    };
    const auto cancel = []() -> Task<int> {
        throw Cancelled();
        co_return 1;
    };
    EXPECT_EQ(Task<int>::From(1).Status(), TaskStatus::Done);
    EXPECT_EQ(cancel().Status(), TaskStatus::Cancelled);
    EXPECT_THROW(cancel().Get(), Cancelled);
    EXPECT_THROW(fail().Get(), KeyMissing);
    const Task<> orphan = TaskSource<>().Task();
    EXPECT_EQ(orphan.Status(), TaskStatus::Cancelled);

    LogCapture log;
    EXPECT_EQ(fail().Status(), TaskStatus::Failed);
    EXPECT_TRUE(log.Contains("lost"));  // nobody asked for the result
}

TEST_F(TaskTest, GoesOnWhereItWas) {
    const auto work = [](std::string* story) -> Task<int> {
        const auto here = std::this_thread::get_id();
        const int number = co_await RunOnWorker([here] { return std::this_thread::get_id() == here ? 0 : 5; });
        *story = std::this_thread::get_id() == here ? "main" : "other";
        co_return number;
    };
    const Task<int> task = work(&story);
    RunUntilOver(task);
    EXPECT_EQ(task.Result(), 5);
    EXPECT_EQ(story, "main");
}

TEST_F(TaskTest, TheMainThreadIsTheOneThatRunsTheGame) {
    for (const bool isPhone : {true, false}) {  // which starts it on a thread of its own
        const auto play = [] {
            const Runtime runtime;
            EXPECT_TRUE(MainThread::IsHere());
        };
        isPhone ? std::thread(play).join() : play();
        EXPECT_EQ(MainThread::IsHere(), !isPhone);
    }
}

TEST_F(TaskTest, MainThreadMayBlockOnWorkers) {
    // Each of them waits for another one and for a clock, while nobody empties the queue.
    const auto slow = [](int depth, const auto& self) -> Task<int> {
        co_await Delay(0.001f);
        if (!depth) co_return 1;
        co_return 1 + RunOnWorker([depth, self] { return self(depth - 1, self); }).Get();
    };
    EXPECT_EQ(RunOnWorker([slow] { return slow(20, slow); }).Get(), 21);
}

TEST_F(TaskTest, WaitsForAllAndReportsAllErrors) {
    const TaskSource<int> first, second, third;
    const Task<std::vector<int>> all = WhenAll<int>({first.Task(), second.Task(), third.Task()});
    first.TrySetError(std::make_exception_ptr(KeyMissing("one")));
    second.TrySetError(std::make_exception_ptr(KeyMissing("two")));
    for (int i = 0; i < 9; ++i) MainThread::RunPosted();
    EXPECT_FALSE(all.IsOver());
    third.TrySet(3);
    RunUntilOver(all);
    try {
        all.Result();
        FAIL();
    } catch (const SeveralErrors& errors) {
        EXPECT_EQ(errors.Errors().size(), 2u);
    }
    const Task<std::vector<int>> good = WhenAll<int>({Task<int>::From(1), Task<int>::From(2)});
    RunUntilOver(good);
    EXPECT_EQ(good.Result(), (std::vector<int>{1, 2}));
}

TEST_F(TaskTest, DelaysFollowTheSteppedClock) {
    Runtime runtime;
    Time::SetScale(0);
    const auto beep = [](std::string* story) -> Task<> {
        for (int i = 0; i < 3; ++i) {
            co_await Delay(0.1f);
            *story += std::to_string(Time::FrameCount()) + " ";
        }
        co_await Delay(0), co_await Delay(0);
        *story += std::to_string(Time::FrameCount());
    };
    const Task<> beeping = beep(&story);
    runtime.StepFor(1, 0.05f);
    EXPECT_TRUE(beeping.IsOver());
    EXPECT_EQ(story, "2 4 6 8");
}

TEST_F(TaskTest, Cancelling) {
    Runtime runtime;
    const CancellationSource button, timeOut;
    const CancellationSource either({button.Signal(), timeOut.Signal()});
    const Subscription failing = either.Signal().OnCancel([] { throw InvalidOperation("broken"); });
    const Subscription telling = either.Signal().OnCancel([&] { story += "cancelled "; });
    const Task<> waiting = Delay(100, either.Signal());
    LogCapture log;
    timeOut.CancelAfter(0.5f);
    runtime.StepFor(0.4f);
    EXPECT_FALSE(either.Signal().IsCancelled());
    runtime.StepFor(0.2f);
    EXPECT_EQ(story, "cancelled ");
    EXPECT_FALSE(button.Signal().IsCancelled());
    EXPECT_EQ(waiting.Status(), TaskStatus::Cancelled);
    EXPECT_EQ(log.Count(LogLevel::Error), 1);

    button.Cancel();
    const Subscription late = either.Signal().OnCancel([&] { story += "late"; });
    EXPECT_EQ(story, "cancelled late");
    EXPECT_EQ(Delay(1, either.Signal()).Status(), TaskStatus::Cancelled);

    const CancellationSource onTheWall;  // nobody steps the clock
    const Task<> blocked = RunOnWorker([signal = onTheWall.Signal()] { return Delay(100, signal); });
    onTheWall.CancelAfter(0.01f);
    EXPECT_THROW(blocked.Get(), Cancelled);
}

TEST_F(TaskTest, ClosingEndsWhatStillWaits) {
    const auto held = std::make_shared<int>();
    const auto wait = [](std::shared_ptr<int>) -> Task<> { co_await Delay(1000); };
    const auto waitForIt = [](std::shared_ptr<int>, Task<> task) -> Task<> { co_await task; };
    const Task<> inner = wait(held), outer = waitForIt(held, inner);
    MainThread::Clear();
    EXPECT_EQ(held.use_count(), 1);
    EXPECT_EQ(outer.Status(), TaskStatus::Cancelled);
}

}  // namespace
}  // namespace Engine
