#pragma once
#include "StepUntil.h"
#include "engine/scene/Scene.h"
#include "game/GameManager.h"

// Loads the start scene and runs the frames that its services take, up to the one in which the first state is entered.
inline void StartTheGame(Engine::Runtime& runtime) {
    Engine::Scene::Load("Scenes/Start");
    const auto hasStarted = [] {
        return Tambrel::GameManager::Instance()->GameState() != Tambrel::GameStateType::None;
    };
    if (!StepUntil(runtime, hasStarted)) throw std::runtime_error("The game hasn't started.");
}
