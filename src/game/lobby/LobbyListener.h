#pragma once
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"

namespace Tambrel {

struct LobbyEvents;

// Base of the things that follow what happens in the lobby while they are switched on.
class LobbyListener : public Engine::Component {
public:
    static void Describe(Engine::Describer<LobbyListener>& type) { type.Base<Component>(); }

protected:
    // Called whenever it is switched on; what it adds to `subscriptions` ends when it is switched off.
    virtual void Listen(LobbyEvents& events) = 0;

    void OnEnable() override;
    void OnDisable() override { subscriptions.End(); }

    Engine::Subscriptions subscriptions;
};

}  // namespace Tambrel
