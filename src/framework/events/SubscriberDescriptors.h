#pragma once
#include "engine/core/Ref.h"
#include "engine/tasks/Task.h"

#include <concepts>
#include <typeindex>

namespace Tambrel {

// What is brought to those who asked for its type. One that extends another event may name it:
//
//     struct LevelWon : LevelEnded { using Base = LevelEnded; };
//
// An object that subscribed as a whole and handles only a LevelEnded then hears of it, too.
struct IEvent {};

// An object that handles events of one type or several.
class IAnyEventSubscriber {
public:
    virtual ~IAnyEventSubscriber() = default;
};

template <std::derived_from<IEvent> T>
class IEventSubscriber : public virtual IAnyEventSubscriber {
public:
    // The event lasts only until the first wait: copy what is needed after it.
    virtual Engine::Task<> OnHandleEventAsync(const T& event) = 0;
};

// An event on its way, with what subscribers must know of its type.
struct PublishedEvent {
    template <std::derived_from<IEvent> T>
    explicit PublishedEvent(const T& event) : type(typeid(T)), event(event), handlerIn(&HandlerIn<T>) {}

    using Handler = Engine::Task<> (*)(IAnyEventSubscriber& object, const IEvent& passed);

    std::type_index type;
    const IEvent& event;
    Handler (*handlerIn)(IAnyEventSubscriber& object);  // null when it has none for this event

private:
    template <class T>
    static Handler HandlerIn(IAnyEventSubscriber& object) {
        if (dynamic_cast<IEventSubscriber<T>*>(&object)) {
            return [](IAnyEventSubscriber& subscriber, const IEvent& passed) {
                return dynamic_cast<IEventSubscriber<T>&>(subscriber).OnHandleEventAsync(static_cast<const T&>(passed));
            };
        }
        if constexpr (requires { typename T::Base; }) return HandlerIn<typename T::Base>(object);
        else return nullptr;
    }
};

// Stands for a subscription, to remove it with.
class ISubscriptionToken {
public:
    virtual ~ISubscriptionToken() = default;
};

// One subscriber as an aggregator knows it. An object of the engine hears nothing once it is destroyed.
class ISubscriberDescriptor : public ISubscriptionToken {
public:
    virtual bool HandlesEvent(const PublishedEvent& published) const = 0;
    // For an event that it handles. No task when there is nothing to wait for.
    virtual std::optional<Engine::Task<>> PublishEventAsync(const PublishedEvent& published) = 0;
    virtual bool Equals(const ISubscriberDescriptor& other) const = 0;
};

// A function for events of exactly one type. It returns a task or nothing.
template <class TEvent, class Function>
class DelegateSubscriberDescriptor final : public ISubscriberDescriptor {
public:
    explicit DelegateSubscriberDescriptor(Function subscriber) : subscriber(std::move(subscriber)) {}

    bool HandlesEvent(const PublishedEvent& published) const override { return published.type == typeid(TEvent); }
    std::optional<Engine::Task<>> PublishEventAsync(const PublishedEvent& published) override {
        const auto& event = static_cast<const TEvent&>(published.event);
        if constexpr (std::is_void_v<std::invoke_result_t<Function&, const TEvent&>>) {
            subscriber(event);
            return std::nullopt;
        } else {
            return subscriber(event);
        }
    }
    bool Equals(const ISubscriberDescriptor& other) const override {
        const auto* same = dynamic_cast<const DelegateSubscriberDescriptor*>(&other);
        if constexpr (std::equality_comparable<Function> && !std::is_empty_v<Function>) {
            return same && same->subscriber == subscriber;
        } else {
            return same == this;
        }
    }

private:
    Function subscriber;
};

// An object with one of its methods, as such a function.
template <class TEvent, class Owner>
class SubscribedMethod {
public:
    using Method = Engine::Task<> (Owner::*)(const TEvent&);

    SubscribedMethod(Owner* receiver, Method method) : receiver(receiver), method(method) {
        if constexpr (std::is_polymorphic_v<Owner>) watched = dynamic_cast<Engine::Object*>(receiver);
    }
    std::optional<Engine::Task<>> operator()(const TEvent& event) const {
        if (watched.IsSet() && !watched) return std::nullopt;
        return (receiver->*method)(event);
    }
    bool operator==(const SubscribedMethod&) const = default;

private:
    Owner* receiver;
    Method method;
    Engine::Ref<Engine::Object> watched;
};

// An object for all the types of events that it is an IEventSubscriber of.
class ComplexSubscriberDescriptor final : public ISubscriberDescriptor {
public:
    explicit ComplexSubscriberDescriptor(IAnyEventSubscriber* subscriber)
        : subscriber(subscriber), watched(dynamic_cast<Engine::Object*>(subscriber)) {}

    bool HandlesEvent(const PublishedEvent& published) const override {
        return (!watched.IsSet() || watched) && published.handlerIn(*subscriber);
    }
    std::optional<Engine::Task<>> PublishEventAsync(const PublishedEvent& published) override {
        return published.handlerIn(*subscriber)(*subscriber, published.event);
    }
    bool Equals(const ISubscriberDescriptor& other) const override {
        const auto* same = dynamic_cast<const ComplexSubscriberDescriptor*>(&other);
        return same && same->subscriber == subscriber && same->watched == watched;
    }

private:
    IAnyEventSubscriber* subscriber;
    Engine::Ref<Engine::Object> watched;
};

}  // namespace Tambrel
