#pragma once
#include "engine/core/Event.h"
#include "framework/singletons/SingletonBehaviour.h"
#include "framework/startup/InitializationStatus.h"
#include "game/DeadEndWatch.h"
#include "game/GameStateType.h"

namespace Engine {
class Camera;
class Canvas;
class DirectionalLight;
}  // namespace Engine

namespace Tambrel {

struct InitializableService;
class LoaderScreen;
struct AdPlacementModel;

// The root of the start scene. It starts the game and leads it from state to state.
//
// Whoever wants another state asks for it. Late in the frame the last wish of all is granted:
//
//     GameManager::Instance()->RequestGameState(GameStateType::Shop);
class GameManager final : public SingletonBehaviour<GameManager> {
public:
    static void Describe(Engine::Describer<GameManager>& type);

    GameStateType GameState() const { return gameState; }  // None until the game has started
    void RequestGameState(GameStateType state) { requestedGameState = state; }
    bool IsLevelBroken() const { return isLevelBroken; }  // it couldn't be entered

    // The coming state, before anything of it is there; and the new one, once it is.
    static Engine::Event<GameManager&, GameStateType>& OnGameStateWillChange();
    static Engine::Event<GameManager&>& OnGameStateChanged();

    Engine::Transform& GameRoot() const { return *gameRoot; }     // above the level and other places
    Engine::Canvas& GuiRoot() const { return *guiRoot; }          // above the screens
    Engine::Canvas& LateGuiRoot() const { return *lateGuiRoot; }  // above what lies over them
    Engine::Camera& GameCamera() const { return *gameCamera; }
    Engine::Camera& GuiCamera() const { return *guiCamera; }
    Engine::DirectionalLight& LightSource() const { return *lightSource; }

    // The game's own places for interstitials, each of which one A/B value switches on.
    static std::vector<AdPlacementModel> CreateCustomAdvertisingPlacements();

private:
    void OnWake() override;
    void OnStart() override;
    void OnLateUpdate() override;

    void OnServiceFailed(const InitializableService& service, InitializationStatus status);
    void OnServicesStarted();
    void RemoveLoader();
    void StartGame();
    void LeaveDeadEnd();

    void ResolveNextGameState(GameStateType previous, GameStateType next);
    // False when the game stays in the state that it is in.
    bool Enter(GameStateType next);
    bool EnterGrinding();
    void Reset();
    void ResetServices();
    void EnterResult();
    void ShowResultScreen();

    // Set in the scene
    Engine::Ref<Engine::Transform> gameRoot;
    Engine::Ref<Engine::Canvas> guiRoot, lateGuiRoot;
    Engine::Ref<Engine::Camera> gameCamera, guiCamera;
    Engine::Ref<Engine::DirectionalLight> lightSource;
    Engine::Ref<LoaderScreen> loaderScreen;
    size_t mostContent = 0;  // bytes from which content that isn't in use has to go

    Engine::Subscription loaderHidden;
    DeadEndWatch deadEnd;
    bool isLevelBroken = false;
    GameStateType gameState = GameStateType::None;
    GameStateType requestedGameState = GameStateType::None;
};

}  // namespace Tambrel
