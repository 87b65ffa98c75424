#pragma once
#include "engine/core/Event.h"

#include <concepts>
#include <map>
#include <typeindex>

namespace Tambrel {

// What is brought to those who asked for its type.
struct IEvent {};

// Brings events from those who know to those who want to know, without either knowing the other. Handlers of exactly
// the event's type run at once, in the order in which they subscribed; Engine::Event tells the rest.
class EventAggregator {
public:
    template <std::derived_from<IEvent> T>
    [[nodiscard]] Engine::Subscription Subscribe(Engine::Delegate<const T&> handler) {
        return ChannelOf<T>().event.Subscribe(std::move(handler));
    }

    template <std::derived_from<IEvent> T>
    void Publish(const T& event) {
        ChannelOf<T>().event.Raise(event);
    }

    bool HasSubscribers() const {
        std::lock_guard lock(mutex);
        for (const auto& [type, channel] : channels) {
            if (!channel->IsEmpty()) return true;
        }
        return false;
    }

private:
    struct Channel {
        virtual ~Channel() = default;
        virtual bool IsEmpty() const = 0;
    };
    template <class T>
    struct ChannelFor final : Channel {
        bool IsEmpty() const override { return event.IsEmpty(); }
        Engine::Event<const T&> event;
    };

    template <class T>
    ChannelFor<T>& ChannelOf() {
        std::lock_guard lock(mutex);
        std::unique_ptr<Channel>& channel = channels[typeid(T)];
        if (!channel) channel = std::make_unique<ChannelFor<T>>();
        return static_cast<ChannelFor<T>&>(*channel);
    }

    mutable std::mutex mutex;
    std::map<std::type_index, std::unique_ptr<Channel>> channels;
};

}  // namespace Tambrel
