#pragma once
#include "engine/core/Ref.h"

#include <atomic>
#include <functional>
#include <memory>
#include <mutex>
#include <typeinfo>
#include <utility>
#include <vector>

namespace Engine {

namespace Details {

// What a delegate calls. Whatever doesn't depend on the parameters stays out of the templates here: the compiler makes
// those anew in every file that uses an event.
class Call {
public:
    virtual ~Call() = default;
    virtual bool Equals(const Call& other) const = 0;

    static std::shared_ptr<Call> Own(Call* made);
};

template <class... Args>
class CallWith : public Call {
public:
    virtual void Invoke(Args... args) = 0;
};

}  // namespace Details

// A call to make later: an object and one of its methods, a function, or a lambda.
// Two delegates are equal when they call the same method of the same object, or the same function. One with a lambda
// equals only copies of itself.
template <class... Args>
class Delegate {
public:
    Delegate() = default;
    Delegate(std::nullptr_t) {}

    template <class Receiver, class Owner>
    Delegate(Receiver* receiver, void (Owner::*method)(Args...))
        : call(Details::Call::Own(new MethodCall<Owner>(receiver, method))) {}

    template <class Function>
    requires(std::is_invocable_v<Function&, Args...> && !std::is_same_v<std::decay_t<Function>, Delegate>)
        Delegate(Function function)
        : call(Details::Call::Own(new FunctionCall<Function>(std::move(function)))) {}

    // Does nothing when empty, or when the receiver was destroyed meanwhile.
    void operator()(Args... args) const {
        if (call) static_cast<Details::CallWith<Args...>&>(*call).Invoke(args...);
    }

    explicit operator bool() const { return call != nullptr; }
    bool operator==(const Delegate& other) const {
        return call == other.call || (call && other.call && call->Equals(*other.call));
    }

private:
    template <class... EventArgs>
    friend class Event;

    template <class Owner>
    struct MethodCall final : Details::CallWith<Args...> {
        MethodCall(Owner* receiver, void (Owner::*method)(Args...)) : receiver(receiver), method(method) {
            if constexpr (std::is_base_of_v<Object, Owner>) watched = receiver;
            else if constexpr (std::is_polymorphic_v<Owner>) watched = dynamic_cast<Object*>(receiver);
        }
        void Invoke(Args... args) override {
            if (watched.IsSet() && !watched) return;
            (receiver->*method)(args...);
        }
        bool Equals(const Details::Call& other) const override {
            const auto* same = dynamic_cast<const MethodCall*>(&other);
            return same && same->receiver == receiver && same->method == method && same->watched == watched;
        }
        Owner* receiver;
        void (Owner::*method)(Args...);
        Ref<Object> watched;  // set when the receiver is one that can be destroyed
    };

    template <class Function>
    struct FunctionCall final : Details::CallWith<Args...> {
        explicit FunctionCall(Function function) : function(std::move(function)) {}
        void Invoke(Args... args) override { function(args...); }
        bool Equals([[maybe_unused]] const Details::Call& other) const override {
            if constexpr (std::is_pointer_v<Function>) {
                const auto* same = dynamic_cast<const FunctionCall*>(&other);
                return same && same->function == function;
            }
            return false;
        }
        Function function;
    };

    std::shared_ptr<Details::Call> call;
};

// Keeps a handler on an event and takes it off when destroyed. A member of whoever owns the handler.
class Subscription {
public:
    Subscription() = default;
    explicit Subscription(std::function<void()> end) : end(std::move(end)) {}
    ~Subscription() { End(); }
    Subscription(Subscription&& other) noexcept : end(std::exchange(other.end, nullptr)) {}
    Subscription& operator=(Subscription&& other) noexcept {
        if (this != &other) {
            End();
            end = std::exchange(other.end, nullptr);
        }
        return *this;
    }

    // The handler is not called again, not even by a raise that is under way.
    void End() {
        if (auto ending = std::exchange(end, nullptr)) ending();
    }
    bool IsActive() const { return static_cast<bool>(end); }

private:
    std::function<void()> end;
};

namespace Details {

// The handlers of an event, whatever they are called with.
class Handlers {
public:
    struct Entry {
        std::shared_ptr<Call> call;                 // null for an empty delegate
        std::shared_ptr<std::atomic<bool>> active;  // only for subscriptions

        bool IsCalled() const { return call && (!active || *active); }
    };
    using Entries = std::vector<Entry>;

    void Add(std::shared_ptr<Call> call);
    void Remove(const std::shared_ptr<Call>& call);
    Subscription Subscribe(std::shared_ptr<Call> call);
    void Clear();
    std::shared_ptr<const Entries> Now() const;  // null or more than none

private:
    struct List {
        std::mutex mutex;
        std::shared_ptr<const Entries> entries;  // replaced, never changed: a raise may be reading it

        void Change(const std::function<void(Entries& entries)>& edit);
    };
    std::shared_ptr<List> list = std::make_shared<List>();
};

}  // namespace Details

// Calls its handlers at once, in the order they were added.
//
// A raise goes over the handlers as they were when it began: one added meanwhile waits for the next raise, one
// removed meanwhile is still called. An error in a handler ends the raise and reaches the raiser.
// Handlers may be added and removed from any thread.
template <class... Args>
class Event {
public:
    using Handler = Delegate<Args...>;

    Event() = default;
    Event(const Event&) = delete;
    Event& operator=(const Event&) = delete;

    // A handler that is added twice is called twice.
    void Add(Handler handler) { handlers.Add(std::move(handler.call)); }

    // Takes away the last handler that equals this one, if there is one.
    void Remove(const Handler& handler) { handlers.Remove(handler.call); }

    // Adds a handler that goes when the returned Subscription does, or when this event does.
    [[nodiscard]] Subscription Subscribe(Handler handler) { return handlers.Subscribe(std::move(handler.call)); }

    void Clear() { handlers.Clear(); }
    bool IsEmpty() const { return !handlers.Now(); }

    void Raise(Args... args) const {
        const auto entries = handlers.Now();
        if (!entries) return;
        for (const Details::Handlers::Entry& entry : *entries) {
            if (entry.IsCalled()) static_cast<Details::CallWith<Args...>&>(*entry.call).Invoke(args...);
        }
    }

    // For raisers whose handlers have nothing to do with each other: `failed` is called inside the catch of each error,
    // and the next handler still gets its turn.
    template <class Failed>
    void RaiseToEach(const Failed& failed, Args... args) const {
        const auto entries = handlers.Now();
        if (!entries) return;
        for (const Details::Handlers::Entry& entry : *entries) {
            if (!entry.IsCalled()) continue;
            try {
                static_cast<Details::CallWith<Args...>&>(*entry.call).Invoke(args...);
            } catch (...) {
                failed();
            }
        }
    }

private:
    Details::Handlers handlers;
};

}  // namespace Engine
