#pragma once
#include "engine/core/Event.h"

namespace Engine {

// Several subscriptions that end together:
//
//     clicks.Add(open->Clicked, {this, &Chest::Open});
//     clicks.Add(skip->Clicked, [this] { Leave(); });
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
