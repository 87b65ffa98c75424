#include "framework/events/EventAggregator.h"

#include "engine/loop/Runtime.h"

#include <gtest/gtest.h>

#include <future>
#include <thread>

using namespace Engine;
using namespace Tambrel;

namespace {

struct Paused : IEvent {};
struct Resumed : IEvent {};
struct PausedByCall : Paused {
    using Base = Paused;
};

struct Jukebox : IEventSubscriber<Paused>, IEventSubscriber<Resumed> {
    Task<> OnHandleEventAsync(const Paused&) override { return Note("paused "); }
    Task<> OnHandleEventAsync(const Resumed&) override { return Note("resumed "); }
    Task<> FadeOut(const Paused&) { return fade.Task(); }
    Task<> Note(const char* what) {
        heard += what;
        return Task<>::From();
    }
    std::string heard;
    TaskSource<> fade;
};

struct EventAggregatorTest : testing::Test {
    Runtime runtime;
    EventAggregator events;
    Jukebox jukebox;
};

}  // namespace

TEST_F(EventAggregatorTest, EqualSubscribersCountOnce) {
    for (int i = 0; i < 2; ++i) {
        events.AddSubscriber<Paused>(&jukebox);
        events.AddSubscriber(&jukebox);
        events.AddSubscriber<Paused>(&jukebox, &Jukebox::FadeOut);
    }
    EXPECT_EQ(events.AddSubscriber<Paused>(static_cast<Jukebox*>(nullptr)), nullptr);
    EXPECT_EQ(events.SubscribersCount(), 3);

    events.PublishEventAsync(Paused());
    EXPECT_TRUE(events.RemoveSubscriber<Paused>(&jukebox));
    EXPECT_FALSE(events.RemoveSubscriber<Paused>(&jukebox));
    events.PublishEventAsync(Resumed());
    EXPECT_TRUE(events.RemoveSubscriber(&jukebox));
    events.PublishEventAsync(Paused());
    EXPECT_EQ(jukebox.heard, "paused paused resumed ");
}

TEST_F(EventAggregatorTest, AWholeObjectHearsAlsoWhatExtendsItsEvents) {
    events.AddSubscriber<Paused>(&jukebox);
    events.PublishEventAsync(PausedByCall());
    EXPECT_EQ(jukebox.heard, "");
    events.AddSubscriber(&jukebox);
    events.PublishEventAsync(PausedByCall());
    EXPECT_EQ(jukebox.heard, "paused ");
}

TEST_F(EventAggregatorTest, APublishEndsWithItsLastSubscriber) {
    EXPECT_TRUE(events.PublishEventAsync(Paused()).IsOver());
    events.AddSubscriber<Paused>(&jukebox, &Jukebox::FadeOut);
    const Task<> published = events.PublishEventAsync(Paused());
    runtime.Step();
    EXPECT_FALSE(published.IsOver());
    jukebox.fade.TrySet();
    runtime.StepFor(0.1f);
    EXPECT_EQ(published.Status(), TaskStatus::Done);
}

TEST_F(EventAggregatorTest, AScopeTakesOnlyItsOwnAlong) {
    events.AddSubscriber<Resumed>(&jukebox);
    auto scope = events.CreateScope();
    scope->AddSubscriber<Paused>(&jukebox);
    EXPECT_EQ(scope->SubscribersCount(), 1);
    const auto single = scope->AddSubscriber<Paused>([](const Paused&) { FAIL(); });
    EXPECT_TRUE(scope->RemoveSubscriber(single));
    EXPECT_FALSE(scope->RemoveSubscriber(single));
    EXPECT_EQ(scope->SubscribersCount(), 1);
    scope->Dispose();
    scope->AddSubscriber(&jukebox);
    EXPECT_EQ(events.SubscribersCount(), 2);
    scope.reset();
    events.PublishEventAsync(Paused());
    events.PublishEventAsync(Resumed());
    EXPECT_EQ(jukebox.heard, "resumed ");
}

TEST_F(EventAggregatorTest, SubscribersMayChangeTheListOrFail) {
    SubscriptionToken once = events.AddSubscriber<Paused>([&](const Paused&) {
        events.RemoveSubscriber(once);
        events.RemoveSubscriber(&jukebox);
        events.AddSubscriber<Paused>([](const Paused&) { throw InvalidOperation("broken"); });
        events.AddSubscriber<Paused>(&jukebox);
    });
    events.AddSubscriber(&jukebox);
    events.PublishEventAsync(Paused());
    EXPECT_THROW(events.PublishEventAsync(Paused()), InvalidOperation);
    EXPECT_EQ(jukebox.heard, "");
}

TEST_F(EventAggregatorTest, RemovingWaitsForAHandlerOnAnotherThread) {
    std::promise<void> entered;
    std::atomic<bool> hasLeft = false;
    const SubscriptionToken slow = events.AddSubscriber<Paused>([&](const Paused&) {
        entered.set_value();
        std::this_thread::sleep_for(std::chrono::milliseconds(30));
        hasLeft = true;
    });
    const std::jthread publisher([&] { events.PublishEventAsync(Paused()); });
    entered.get_future().wait();
    events.RemoveSubscriber(slow);
    EXPECT_TRUE(hasLeft);
}
