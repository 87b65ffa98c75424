#pragma once
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"
#include "kit/rateus/IRateUsPersistence.h"

namespace Engine {
class Button;
}

namespace Tambrel {

class InitializationQueueConfiguration;

// Starts the UI kit, and opens its popups on request. It remembers no rating, so it can ask again and again.
class PopupsWorkbench final : public Engine::Component, public Kit::IRateUsPersistence {
public:
    static void Describe(Engine::Describer<PopupsWorkbench>& type);

    bool WasRateUsShown() const override { return false; }
    void SetRateUsShown() override {}
    void SetGameRated() override;

private:
    void OnStart() override;
    void OnServicesStarted();

    // Set in the scene
    std::shared_ptr<InitializationQueueConfiguration> services;
    Engine::Ref<Engine::Button> noInternetButton, messageButton, rateUsButton, allButton;

    Engine::Subscriptions clicks;
};

}  // namespace Tambrel
