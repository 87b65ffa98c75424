#pragma once
#include "engine/core/Dictionary.h"
#include "services/levels/LevelInfo.h"
#include "ui/framework/ScreenBase.h"

namespace Engine {
class Button;
}

namespace Tambrel {

class IGameEventService;

// The game's own; the kit's is in kit_templates/menu/.
// Lies over the lobby: starts the next level, with the button for its kind, and presents what is bought.
// Not the game's first screen, which is hud/GrindingScreen: the game has no lobby, only a sample shows it.
class MainMenuScreen final : public ScreenBase {
public:
    static void Describe(Engine::Describer<MainMenuScreen>& type);

private:
    void OnWake() override;
    void OnEnable() override;

    Engine::Ref<Engine::Button> buttonStart, buttonBonusLevel, buttonBossLevel;  // set in the template

    IGameEventService* gameEventService = nullptr;
    Engine::Dictionary<LevelType, Engine::Ref<Engine::Button>> startButtonsByType;
};

}  // namespace Tambrel
