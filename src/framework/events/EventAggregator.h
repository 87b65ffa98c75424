#pragma once
#include "framework/events/IEventAggregator.h"

namespace Tambrel {

// Works from any thread: while an event is delivered, other threads wait, so whoever has removed a subscriber may
// destroy it. A subscriber itself may publish, add and remove; one that it adds waits for the next event, one that it
// removes is not called any more.
class EventAggregator final : public IEventAggregator {
public:
    EventAggregator();
    EventAggregator(const EventAggregator&) = delete;
    EventAggregator& operator=(const EventAggregator&) = delete;

    int SubscribersCount() const override;
    using IEventAggregator::RemoveSubscriber;
    bool RemoveSubscriber(const SubscriptionToken& token) override;
    std::unique_ptr<IEventAggregatorScope> CreateScope() override;

private:
    struct Subscribers;
    class Scope;

    SubscriptionToken Add(Descriptor descriptor) override;
    Engine::Task<> Publish(const PublishedEvent& event) override;

    std::shared_ptr<Subscribers> subscribers;  // shared with the scopes
};

}  // namespace Tambrel
