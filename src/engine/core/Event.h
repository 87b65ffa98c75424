#pragma once
#include "engine/core/Ref.h"

#include <algorithm>
#include <atomic>
#include <functional>
#include <memory>
#include <mutex>
#include <typeinfo>
#include <utility>
#include <vector>

namespace Engine {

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
        : call(std::make_shared<MethodCall<Owner>>(receiver, method)) {}

    template <class Function>
    requires(std::is_invocable_v<Function&, Args...> && !std::is_same_v<std::decay_t<Function>, Delegate>)
        Delegate(Function function)
        : call(std::make_shared<FunctionCall<Function>>(std::move(function))) {}

    // Does nothing when empty, or when the receiver was destroyed meanwhile.
    void operator()(Args... args) const {
        if (call) call->Invoke(args...);
    }

    explicit operator bool() const { return call != nullptr; }
    bool operator==(const Delegate& other) const {
        return call == other.call || (call && other.call && call->Equals(*other.call));
    }

private:
    struct Call {
        virtual ~Call() = default;
        virtual void Invoke(Args... args) = 0;
        virtual bool Equals(const Call& other) const = 0;
    };

    template <class Owner>
    struct MethodCall final : Call {
        MethodCall(Owner* receiver, void (Owner::*method)(Args...)) : receiver(receiver), method(method) {
            if constexpr (std::is_base_of_v<Object, Owner>) watched = receiver;
            else if constexpr (std::is_polymorphic_v<Owner>) watched = dynamic_cast<Object*>(receiver);
        }
        void Invoke(Args... args) override {
            if (watched.IsSet() && !watched) return;
            (receiver->*method)(args...);
        }
        bool Equals(const Call& other) const override {
            const auto* same = dynamic_cast<const MethodCall*>(&other);
            return same && same->receiver == receiver && same->method == method && same->watched == watched;
        }
        Owner* receiver;
        void (Owner::*method)(Args...);
        Ref<Object> watched;  // set when the receiver is one that can be destroyed
    };

    template <class Function>
    struct FunctionCall final : Call {
        explicit FunctionCall(Function function) : function(std::move(function)) {}
        void Invoke(Args... args) override { function(args...); }
        bool Equals([[maybe_unused]] const Call& other) const override {
            if constexpr (std::is_pointer_v<Function>) {
                const auto* same = dynamic_cast<const FunctionCall*>(&other);
                return same && same->function == function;
            }
            return false;
        }
        Function function;
    };

    std::shared_ptr<Call> call;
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
    void Add(Handler handler) {
        if (handler) Append({std::move(handler), nullptr});
    }

    // Takes away the last handler that equals this one, if there is one.
    void Remove(const Handler& handler) {
        Change([&](std::vector<Entry>& entries) {
            for (size_t i = entries.size(); i-- > 0;) {
                if (entries[i].handler == handler) {
                    entries.erase(entries.begin() + static_cast<ptrdiff_t>(i));
                    return;
                }
            }
        });
    }

    // Adds a handler that goes when the returned Subscription does, or when this event does.
    [[nodiscard]] Subscription Subscribe(Handler handler) {
        auto active = std::make_shared<std::atomic<bool>>(true);
        Append({std::move(handler), active});
        return Subscription([weak = std::weak_ptr<List>(list), active] {
            *active = false;
            if (const auto list = weak.lock()) {
                ChangeList(*list, [&](std::vector<Entry>& entries) {
                    std::erase_if(entries, [&](const Entry& entry) { return entry.active == active; });
                });
            }
        });
    }

    void Clear() {
        Change([](std::vector<Entry>& entries) { entries.clear(); });
    }

    bool IsEmpty() const {
        std::lock_guard lock(list->mutex);
        return !list->entries || list->entries->empty();
    }

    void Raise(Args... args) const {
        const auto entries = Snapshot();
        if (!entries) return;
        for (const Entry& entry : *entries) {
            if (!entry.active || *entry.active) entry.handler(args...);
        }
    }

    // For raisers whose handlers have nothing to do with each other: `failed` is called inside the catch of each error,
    // and the next handler still gets its turn.
    template <class Failed>
    void RaiseToEach(const Failed& failed, Args... args) const {
        const auto entries = Snapshot();
        if (!entries) return;
        for (const Entry& entry : *entries) {
            if (entry.active && !*entry.active) continue;
            try {
                entry.handler(args...);
            } catch (...) {
                failed();
            }
        }
    }

private:
    struct Entry {
        Handler handler;
        std::shared_ptr<std::atomic<bool>> active;  // only for subscriptions
    };
    struct List {
        std::mutex mutex;
        std::shared_ptr<const std::vector<Entry>> entries;  // replaced, never changed: a raise may be reading it
    };

    std::shared_ptr<const std::vector<Entry>> Snapshot() const {
        std::lock_guard lock(list->mutex);
        return list->entries;
    }

    template <class Edit>
    static void ChangeList(List& list, const Edit& edit) {
        std::shared_ptr<const std::vector<Entry>> old;  // handlers end after the lock, they may own anything
        std::lock_guard lock(list.mutex);
        auto changed =
            list.entries ? std::make_shared<std::vector<Entry>>(*list.entries) : std::make_shared<std::vector<Entry>>();
        edit(*changed);
        old = std::exchange(list.entries, std::move(changed));
    }
    template <class Edit>
    void Change(const Edit& edit) {
        ChangeList(*list, edit);
    }
    void Append(Entry entry) {
        Change([&](std::vector<Entry>& entries) { entries.push_back(std::move(entry)); });
    }

    std::shared_ptr<List> list = std::make_shared<List>();
};

}  // namespace Engine
