#pragma once
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"

namespace Tambrel {

class InitializationQueueConfiguration;

// A whole game made of the kit's parts, and so the kit's manual: `./play --scene Kit`. What a host has to do:
//
//  1. name its services (Scenes/Kit; the last, KitWarmUp, keeps screens quick) and its screens (Prefabs/Kit/UiManager);
//  2. give the services their settings, and start the A/B service ahead of the others;
//  3. build the flow, give each state the settings through which its screen reaches the player's things, and enter it.
//
// The settings are in KitMenus, KitPrizes and KitPark, and the screens that a game writes itself in KitScreens.
class KitGame final : public Engine::Component {
public:
    static void Describe(Engine::Describer<KitGame>& type);

private:
    void OnStart() override;
    void StartFlow();

    // Set in the scene
    std::shared_ptr<InitializationQueueConfiguration> services;
    Engine::Ref<Engine::Transform> world;  // where the park and the stall are put up

    Engine::Subscriptions subscriptions;
};

}  // namespace Tambrel
