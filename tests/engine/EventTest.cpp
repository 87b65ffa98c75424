#include "engine/core/Event.h"

#include <gtest/gtest.h>

using namespace Engine;

namespace {

struct Bell : Object {
    int rung = 0;
    void Ring(int times) { rung += times; }
};

void Ignore(int) {}

}  // namespace

TEST(Event, CallsHandlersOfTheRaiseThatIsUnderWay) {
    Event<int> event;
    std::string calls;
    const Delegate<int> second = [&](int) { calls += 'b'; };
    event.Add([&](int) {
        calls += 'a';
        event.Remove(second);                   // still called by this raise
        event.Add([&](int) { calls += 'c'; });  // waits for the next one
    });
    event.Add(second);
    event.Raise(1);
    EXPECT_EQ(calls, "ab");
    event.Raise(1);
    EXPECT_EQ(calls, "abac");
}

TEST(Event, RemovesTheLastEqualHandler) {
    Event<int> event;
    Bell bell, other;
    event.Add({&bell, &Bell::Ring});
    event.Add({&bell, &Bell::Ring});
    event.Remove({&other, &Bell::Ring});
    event.Remove({&bell, &Bell::Ring});
    event.Raise(2);
    EXPECT_EQ(bell.rung, 2);
    event.Remove({&bell, &Bell::Ring});
    event.Add(&Ignore);
    event.Remove(&Ignore);
    EXPECT_TRUE(event.IsEmpty());
}

TEST(Event, ForgetsReceiversThatAreGone) {
    Event<int> event;
    auto bell = std::make_unique<Bell>();
    event.Add({bell.get(), &Bell::Ring});
    int heard = 0;
    auto subscription = std::make_unique<Subscription>(event.Subscribe([&](int) { ++heard; }));
    event.Add([&](int) { subscription.reset(); });
    event.Raise(1);
    bell.reset();
    event.Raise(1);
    EXPECT_EQ(heard, 1);
}

TEST(Event, AnErrorReachesTheRaiserAndKeepsTheHandlers) {
    Event<> event;
    int after = 0;
    bool fails = true;
    event.Add([&] {
        if (fails) throw InvalidOperation("no");
    });
    event.Add([&] { ++after; });
    EXPECT_THROW(event.Raise(), InvalidOperation);
    EXPECT_EQ(after, 0);
    fails = false;
    event.Raise();
    EXPECT_EQ(after, 1);
}
