#pragma once
#include "engine/core/Event.h"

namespace Tambrel {

// An event that a plug-in feeds. The plug-in is asked to only when somebody listens. Works from any thread.
template <class... Args>
class PluginEvent {
public:
    using Handler = Engine::Delegate<Args...>;

    // `connect` runs before a handler is added to the empty event.
    explicit PluginEvent(std::function<void()> connect) : connect(std::move(connect)) {}

    void Add(Handler handler) {
        const std::lock_guard lock(mutex);
        if (event.IsEmpty()) connect();
        event.Add(std::move(handler));
    }
    void Remove(const Handler& handler) { event.Remove(handler); }

    [[nodiscard]] Engine::Subscription Subscribe(Handler handler) {
        const std::lock_guard lock(mutex);
        if (event.IsEmpty()) connect();
        return event.Subscribe(std::move(handler));
    }

    bool IsEmpty() const { return event.IsEmpty(); }
    void Raise(Args... args) const { event.Raise(args...); }

private:
    std::mutex mutex;
    std::function<void()> connect;
    Engine::Event<Args...> event;
};

}  // namespace Tambrel
