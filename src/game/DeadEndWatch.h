#pragma once
#include "engine/core/Subscriptions.h"
#include "game/GameStateType.h"

#include <map>

namespace Engine {
class Button;
class SceneObject;
}  // namespace Engine

namespace Tambrel {

class GameManager;

// Content with a fault can leave the player with nothing to touch, or only with buttons that do nothing, while the game
// waits for something that can't come any more. This tells when that has lasted longer than any show.
class DeadEndWatch {
public:
    bool IsReached(const GameManager& game);  // to be asked in every frame; true once

private:
    // One that was tapped, while the same buttons stayed, has led nowhere.
    bool HasUntriedButton(const std::vector<const Engine::SceneObject*>& screens);

    std::vector<Engine::Button*> offered;  // at the last look; only to compare, they may be gone
    std::map<Engine::Button*, int> taps;
    Engine::Subscriptions clicks;
    float sinceLook = 0;  // seconds
    int looksInVain = 0;
    GameStateType stateBefore = GameStateType::None;
};

}  // namespace Tambrel
