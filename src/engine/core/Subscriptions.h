#pragma once
#include "engine/core/Event.h"

namespace Engine {

// Several subscriptions that end together. A component needs none for what it hears while it is enabled: see ListenTo.
//
//     heard.Add(events.GrindFinished, {this, &ResultService::CountGrind});
//     heard.Add(events.LevelWon, [this] { Win(); });
class Subscriptions {
public:
    template <class... Args>
    void Add(Event<Args...>& event, std::type_identity_t<Delegate<Args...>> handler) {
        all.push_back(event.Subscribe(std::move(handler)));
    }
    void End() { all.clear(); }

private:
    std::vector<Subscription> all;
};

}  // namespace Engine
