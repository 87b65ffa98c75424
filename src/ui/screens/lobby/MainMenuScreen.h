#pragma once
#include "engine/core/Dictionary.h"
#include "engine/core/Subscriptions.h"
#include "services/levels/LevelType.h"
#include "ui/framework/ScreenBase.h"

namespace Engine {
class Button;
}

namespace Tambrel {

class IGameEventService;

// Lies over the lobby: starts the next level, with the button for its kind, and presents what is bought.
class MainMenuScreen final : public ScreenBase {
public:
    static void Describe(Engine::Describer<MainMenuScreen>& type);

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override { subscriptions.End(); }

    Engine::Ref<Engine::Button> buttonStart, buttonBonusLevel, buttonBossLevel;  // set in the template

    IGameEventService* gameEventService = nullptr;
    Engine::Dictionary<LevelType, Engine::Ref<Engine::Button>> startButtonsByType;
    Engine::Subscriptions subscriptions;
};

}  // namespace Tambrel
