/*
 * Hands each published event to the subscribers that handle it, in the order in which they
 * subscribed, and gives back one task that waits for all they started. The aggregator and its
 * scopes share one set of descriptors under one recursive mutex, so a subscriber may subscribe,
 * unsubscribe or publish from within its own call. A scope also remembers what was added through
 * it, and takes that out of the shared set when it is disposed of.
 */
#include "framework/events/EventAggregator.h"

#include "engine/tasks/Waiting.h"

#include <algorithm>
#include <mutex>

using namespace Engine;

namespace Tambrel {

namespace {

// Descriptors in the order in which they came, no two of them equal.
class DescriptorSet {
public:
    using Member = std::shared_ptr<ISubscriberDescriptor>;

    void Add(const Member& descriptor) {
        if (descriptor && Find(*descriptor) == members.end()) members.push_back(descriptor);
    }
    bool Remove(const SubscriptionToken& token) {
        // A null token, or one of another kind, becomes null here and counts as not found.
        const auto* descriptor = dynamic_cast<const ISubscriberDescriptor*>(token.get());
        const auto found = descriptor ? Find(*descriptor) : members.end();
        if (found == members.end()) return false;
        const Member leaving = std::move(*found);  // may own subscriptions, which end with it
        // Destroys only an emptied pointer. The descriptor itself goes when the method ends, so a
        // further Remove that this sets off finds the vector in order.
        members.erase(found);
        return true;
    }
    // Asks for this very descriptor, whereas Find also accepts an equal one.
    bool Holds(const Member& member) const { return std::ranges::find(members, member) != members.end(); }
    int Count() const { return static_cast<int>(members.size()); }
    std::vector<Member> Snapshot() const { return members; }

private:
    std::vector<Member>::iterator Find(const ISubscriberDescriptor& descriptor) {
        return std::ranges::find_if(
            members, [&](const Member& member) { return member.get() == &descriptor || member->Equals(descriptor); });
    }

    std::vector<Member> members;
};

}  // namespace

struct EventAggregator::Subscribers {
    std::recursive_mutex mutex;  // also of the scopes: with a lock of their own, a subscriber could deadlock with one
    DescriptorSet all;
};

class EventAggregator::Scope final : public IEventAggregatorScope {
public:
    // Sharing ownership lets a scope outlive its aggregator and still lock the mutex.
    explicit Scope(std::shared_ptr<Subscribers> subscribers) : subscribers(std::move(subscribers)) {}
    ~Scope() override { Dispose(); }

    int SubscribersCount() const override {
        std::lock_guard lock(subscribers->mutex);
        return tokens.Count();
    }
    bool RemoveSubscriber(const SubscriptionToken& token) override {
        std::lock_guard lock(subscribers->mutex);
        tokens.Remove(token);
        // The result speaks of the shared set, so a subscription that was made outside this scope
        // can be ended here too.
        return subscribers->all.Remove(token);
    }
    void Dispose() override {
        std::lock_guard lock(subscribers->mutex);
        // The scope's own set is emptied first, so a call that comes back here while descriptors
        // are being removed, or the destructor after an explicit Dispose, finds nothing left to
        // do.
        for (const Descriptor& token : std::exchange(tokens, {}).Snapshot()) subscribers->all.Remove(token);
    }

private:
    SubscriptionToken Add(Descriptor descriptor) override {
        std::lock_guard lock(subscribers->mutex);
        subscribers->all.Add(descriptor);
        tokens.Add(descriptor);
        return descriptor;
    }

    std::shared_ptr<Subscribers> subscribers;
    DescriptorSet tokens;
};

EventAggregator::EventAggregator() : subscribers(std::make_shared<Subscribers>()) {}

int EventAggregator::SubscribersCount() const {
    std::lock_guard lock(subscribers->mutex);
    return subscribers->all.Count();
}

SubscriptionToken EventAggregator::Add(Descriptor descriptor) {
    std::lock_guard lock(subscribers->mutex);
    subscribers->all.Add(descriptor);
    // The descriptor itself serves as the token, which is why Remove can cast it back.
    return descriptor;
}

bool EventAggregator::RemoveSubscriber(const SubscriptionToken& token) {
    std::lock_guard lock(subscribers->mutex);
    return subscribers->all.Remove(token);
}

std::unique_ptr<IEventAggregatorScope> EventAggregator::CreateScope() { return std::make_unique<Scope>(subscribers); }

Task<> EventAggregator::Publish(const PublishedEvent& event) {
    std::vector<Task<>> tasks;
    {
        // Declared before the lock, so that the mutex is unlocked before it can be destroyed.
        const std::shared_ptr<Subscribers> held = subscribers;  // a subscriber may destroy the aggregator
        std::lock_guard lock(held->mutex);
        // Goes through a copy, since subscribers may change the set meanwhile. If A, B and C are
        // subscribed, and A removes B and adds D, then C still gets this event, but B and D don't.
        for (const Descriptor& subscriber : held->all.Snapshot()) {
            if (!held->all.Holds(subscriber) || !subscriber->HandlesEvent(event)) continue;
            if (std::optional<Task<>> task = subscriber->PublishEventAsync(event)) tasks.push_back(std::move(*task));
        }
    }
    // By now the mutex is free, so waiting for the tasks doesn't keep others from subscribing.
    // Nothing here may use the aggregator's members, as it may be gone.
    return WhenAll(std::move(tasks));
}

}  // namespace Tambrel
