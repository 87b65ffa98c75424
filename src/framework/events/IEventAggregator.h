#pragma once
#include "framework/events/SubscriberDescriptors.h"

namespace Tambrel {

// Null when there was nothing to subscribe.
using SubscriptionToken = std::shared_ptr<ISubscriptionToken>;

// Who wants to hear of events. A subscriber that equals one that is there is not added again.
//
//     events.AddSubscriber<Paused>(this);                        // an IEventSubscriber<Paused>, for that type alone
//     events.AddSubscriber(this);                                // for all that it is an IEventSubscriber of
//     events.AddSubscriber<Paused>(this, &Radio::FadeOut);       // a method that returns a task
//     events.AddSubscriber<Paused>([](const Paused&) { ... });   // only its token removes a lambda
//
// The same arguments remove it. Subscribers that don't live as long as the aggregator subscribe through a scope.
class ISubscribersCollection {
public:
    virtual ~ISubscribersCollection() = default;

    virtual int SubscribersCount() const = 0;

    template <std::derived_from<IEvent> T, class... Subscriber>
    SubscriptionToken AddSubscriber(Subscriber... subscriber) {
        return Add(DescriptorOf<T>(std::move(subscriber)...));
    }
    SubscriptionToken AddSubscriber(IAnyEventSubscriber* object) { return Add(DescriptorOf(object)); }

    // False when it wasn't there.
    virtual bool RemoveSubscriber(const SubscriptionToken& token) = 0;
    template <std::derived_from<IEvent> T, class... Subscriber>
    bool RemoveSubscriber(Subscriber... subscriber) {
        return RemoveSubscriber(DescriptorOf<T>(std::move(subscriber)...));
    }
    bool RemoveSubscriber(IAnyEventSubscriber* object) { return RemoveSubscriber(DescriptorOf(object)); }

protected:
    using Descriptor = std::shared_ptr<ISubscriberDescriptor>;
    virtual SubscriptionToken Add(Descriptor descriptor) = 0;

private:
    template <class T>
    static Descriptor DescriptorOf(IEventSubscriber<T>* subscriber) {
        return DescriptorOf<T>(subscriber, &IEventSubscriber<T>::OnHandleEventAsync);
    }
    template <class T, class Owner>
    static Descriptor DescriptorOf(std::type_identity_t<Owner>* receiver, Engine::Task<> (Owner::*method)(const T&)) {
        return receiver ? DescriptorOf<T>(SubscribedMethod<T, Owner>(receiver, method)) : nullptr;
    }
    template <class T, std::invocable<const T&> Function>
    static Descriptor DescriptorOf(Function function) {
        if constexpr (std::is_constructible_v<Function, std::nullptr_t>) {
            if (!function) return nullptr;
        }
        return std::make_shared<DelegateSubscriberDescriptor<T, Function>>(std::move(function));
    }
    static Descriptor DescriptorOf(IAnyEventSubscriber* object) {
        return object ? std::make_shared<ComplexSubscriberDescriptor>(object) : nullptr;
    }
};

// Subscriptions that end together. It counts only its own, and may outlive its aggregator.
class IEventAggregatorScope : public ISubscribersCollection {
public:
    // Removes all that were added through it; more may be added afterwards. Destroying the scope does the same.
    virtual void Dispose() = 0;
};

// Brings events from those who know to those who want to know, without either knowing the other.
class IEventAggregator : public ISubscribersCollection {
public:
    // Calls the subscribers of exactly this type at once, in the order in which they were added. The task ends when all
    // of theirs have. An error in a subscriber ends the delivery and reaches the caller.
    template <std::derived_from<IEvent> T>
    Engine::Task<> PublishEventAsync(const T& event) {
        return Publish(PublishedEvent(event));
    }

    virtual std::unique_ptr<IEventAggregatorScope> CreateScope() = 0;

protected:
    virtual Engine::Task<> Publish(const PublishedEvent& event) = 0;
};

}  // namespace Tambrel
