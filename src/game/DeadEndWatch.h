#pragma once
#include "engine/core/Event.h"
#include "game/GameStateType.h"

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
    struct Offer {
        Engine::Ref<Engine::Button> button;
        int taps = 0;
        Engine::Subscription click;
    };

    // One that was tapped, while the same buttons stayed, has led nowhere. A screen that can be left, or a choice,
    // always has another.
    bool HasUntriedButton(const std::vector<const Engine::SceneObject*>& screens);

    std::vector<Offer> offers;  // at the last look
    float sinceLook = 0;        // seconds
    int looksInVain = 0;
    GameStateType stateBefore = GameStateType::None;
};

}  // namespace Tambrel
