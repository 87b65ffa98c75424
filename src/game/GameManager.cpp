#include "game/GameManager.h"

#include "engine/canvas/Canvas.h"
#include "engine/core/Log.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/DirectionalLight.h"
#include "engine/input/Input.h"
#include "engine/loop/Time.h"
#include "engine/resources/Resources.h"
#include "framework/contracts/Advertising.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/services/Services.h"
#include "framework/startup/InitializationQueue.h"
#include "framework/startup/InitializationQueueConfiguration.h"
#include "game/GameStart.h"
#include "game/GameStopperOnPersonalDataDeleting.h"
#include "game/cameras/CameraShakesContainer.h"
#include "game/judges/JudgesController.h"
#include "game/level/LevelController.h"
#include "game/level/modes/ModeController.h"
#include "game/sounds/AudioKeys.h"
#include "services/SceneRoots.h"
#include "services/ServicesHub.h"
#include "services/ads/AdPlacements.h"
#include "services/data/DataHub.h"
#include "services/data/TargetsData.h"
#include "services/data/levels/LevelDataInterfaces.h"
#include "services/events/GameEvents.h"
#include "services/fair/IFunFairServices.h"
#include "services/feedback/ISoundsService.h"
#include "services/levels/ILevelExitService.h"
#include "services/levels/ILevelService.h"
#include "services/notifications/ILocalNotificationsService.h"
#include "services/player/IPlayerDataService.h"
#include "services/rateus/RateUsServiceImpl.h"
#include "services/rewards/IRouletteService.h"
#include "services/rewards/OwedPrize.h"
#include "services/rewards/WonLevel.h"
#include "services/scoring/IResultService.h"
#include "services/scoring/PowerMeterService.h"
#include "services/screens/IScreenService.h"
#include "ui/framework/LoaderScreen.h"

using namespace Engine;

namespace Tambrel {

namespace {

LevelController* ActiveLevel() { return ServicesHub::Instance().LevelService().ActiveLevel(); }

// Developers may ask for a result while there is no level to judge.
bool CanEnter(GameStateType state) {
    const bool needsLevel = state == GameStateType::ShootingGallery || state == GameStateType::Result;
    return !needsLevel || ActiveLevel();
}

}  // namespace

void GameManager::Describe(Describer<GameManager>& type) {
    type.Base<SingletonBehaviour>();
    ENGINE_FIELDS(GameManager, gameRoot, guiRoot, lateGuiRoot, gameCamera, guiCamera, lightSource, loaderScreen,
                  mostContent);
}
ENGINE_REGISTER(GameManager);

Event<GameManager&, GameStateType>& GameManager::OnGameStateWillChange() {
    static PerRun<Event<GameManager&, GameStateType>> event;
    return *event;
}

Event<GameManager&>& GameManager::OnGameStateChanged() {
    static PerRun<Event<GameManager&>> event;
    return *event;
}

void GameManager::OnWake() {
    SingletonBehaviour::OnWake();
    Time::SetFrameRateCap(60);
    Resources::SetMostBytes(mostContent);
    Input::SetMultiTouch(false);
    if (loaderScreen) loaderScreen->Show();

    SceneRoots::Instance() = {&GameRoot(), &GuiRoot().Pose(), &LateGuiRoot().Pose()};
    Owner().Add<GameStopperOnPersonalDataDeleting>();
    GameStart::RegisterServiceSettings(CreateCustomAdvertisingPlacements());
}

// The services may all start at once, and the game needs the whole scene awake.
void GameManager::OnStart() {
    InitializationQueue::Instance()
        .SetOnComplete({this, &GameManager::OnServicesStarted})
        .SetOnError({this, &GameManager::OnServiceFailed})
        .Apply(InitializationQueueConfiguration::Instance());
}

std::vector<AdPlacementModel> GameManager::CreateCustomAdvertisingPlacements() {
    return GameStart::CreateInterstitialPlacements();
}

void GameManager::OnServiceFailed(const InitializableService& service, InitializationStatus status) {
    CustomDebug::Log("failed to initialize " + service.serviceType->Name() + " with status: " + NameOf(status));
    if (status == InitializationStatus::Warning || !loaderScreen) return;
    loaderScreen->ShowError("The game couldn't start.\nPlease close it and try again.");
}

void GameManager::OnServicesStarted() {
    if (loaderScreen) {
        loaderHidden = loaderScreen->OnLoaderHide.Subscribe({this, &GameManager::RemoveLoader});
        loaderScreen->Hide();
    }
    if (IAdvertisingManager* ads = Services::AdvertisingManager()) ads->CreateInactivityTimer({});
    StartGame();
}

// Its picture is the largest of all, and nobody sees it again.
void GameManager::RemoveLoader() { loaderScreen->Owner().Destroy(); }

void GameManager::StartGame() {
    ServicesHub& hub = ServicesHub::Instance();
    GameStart::AddListeners(Owner());
    hub.PlayerDataService().WriteFirstLaunchDateTimeIfNeeded();
    hub.LocalNotificationsService().Start();
    OwedPrize::GiveThoseOfLastRun();
    if (WonLevel::GiveRest()) hub.GameEventService().ResultEvents.PreparingLevelExit.Raise();
    hub.WakeListeners();
    DataHub::Targets().WeightsTable();  // read now, behind the loader: it would stall the first frame of play
    RequestGameState(GameStateType::Grinding);
    hub.Sounds().Play(AudioKeys::Music::Gameplay);
    hub.FunFairDecor().StartListeningSubscriptionRequests();
}

void GameManager::OnLateUpdate() {
    ResolveNextGameState(gameState, requestedGameState);
    if (deadEnd.IsReached(*this)) LeaveDeadEnd();
}

// Whatever is broken here, the player must come to the next level.
void GameManager::LeaveDeadEnd() {
    Log::Error("Nothing leads on from here any more. The next level follows on the state " + NameOf(gameState) + ".");
    const bool isInLevel = isLevelBroken || gameState <= GameStateType::Result;
    if (isInLevel) {
        WonLevel::GiveRest();
        ServicesHub::Instance().GameEventService().ResultEvents.PreparingLevelExit.Raise();
    }
    RequestGameState(GameStateType::Reset);
}

void GameManager::ResolveNextGameState(GameStateType previous, GameStateType next) {
    if (next == previous) return;
    if (!CanEnter(next)) {
        requestedGameState = gameState;
        return;
    }
    try {
        OnGameStateWillChange().Raise(*this, next);
        if (!Enter(next)) return;
    } catch (...) {
        requestedGameState = gameState;  // or every frame would fail again
        isLevelBroken = next == GameStateType::Grinding || next == GameStateType::Reset;
        throw;
    }
    gameState = next;
    isLevelBroken = false;
    OnGameStateChanged().Raise(*this);
}

bool GameManager::Enter(GameStateType next) {
    ServicesHub& hub = ServicesHub::Instance();
    switch (next) {
        case GameStateType::None: break;
        case GameStateType::Reset: Reset(); return false;
        case GameStateType::Grinding: return EnterGrinding();
        case GameStateType::ShootingGallery:
            hub.ScreenService().ShowScreen(ActiveLevel()->LevelData().GalleryScreen());
            break;
        case GameStateType::Result: EnterResult(); break;
        case GameStateType::Shop:
            hub.LevelService().DisposeActiveLevel();
            hub.ScreenService().ShowScreen(ScreenType::Shop);
            break;
        case GameStateType::Roulette:
            hub.LevelService().DisposeActiveLevel();
            hub.FunFairVisualService().HideFunFair();  // the wheel may come by itself after a visit
            hub.ScreenService().ShowScreen(ScreenType::Roulette);
            hub.RouletteService().WriteRouletteShow();
            break;
        case GameStateType::FunFairFreeLook:
            hub.LevelService().DisposeActiveLevel();
            hub.FunFairVisualService().StartFreeLook();
            break;
    }
    return true;
}

bool GameManager::EnterGrinding() {
    ServicesHub& hub = ServicesHub::Instance();
    const LevelController* level = ActiveLevel();
    // A boss gets another toy in the middle of its level.
    const bool goesOn = level && gameState == GameStateType::ShootingGallery && level->ModeController().HasAnotherToy();
    if (!goesOn) {
        if (hub.RouletteService().ShouldShowRouletteAutomatically()) {
            RequestGameState(GameStateType::Roulette);
            return false;
        }
        ResetServices();
        hub.FunFairVisualService().HideFunFair();
        hub.LevelService().Restart();
    }
    hub.ScreenService().ShowScreen(ScreenType::Grinding);
    hub.GameEventService().GrindEvents.GrindStarted.Raise();
    return true;
}

void GameManager::Reset() {
    ServicesHub& hub = ServicesHub::Instance();
    ResetServices();
    hub.LevelExitService().Reset();
    hub.LevelService().Restart();
    hub.FunFairVisualService().HideFunFair();
    gameState = GameStateType::None;  // Grinding is entered anew, also from itself
    RequestGameState(GameStateType::Grinding);
}

void GameManager::ResetServices() {
    ServicesHub& hub = ServicesHub::Instance();
    GetOrAddShakesContainer(GameCamera()).StopAll();
    hub.ResultService().Reset();
    hub.RouletteService().TryRefresh();
    hub.PowerMeterService().Reset();
}

void GameManager::EnterResult() {
    JudgesController* judges = ActiveLevel()->JudgesController();
    if (!judges) return ShowResultScreen();
    judges->Clean();
    judges->Initialize(GameCamera(), {this, &GameManager::ShowResultScreen});
}

void GameManager::ShowResultScreen() {
    const LevelController* level = ActiveLevel();
    if (!level || requestedGameState != GameStateType::Result) return;  // left while the judges were still at it
    ServicesHub& hub = ServicesHub::Instance();
    if (hub.RateUs().TryShowRateUs()) AdvertisingLockReasons::SetLockedForRateUs(true);
    hub.ScreenService().ShowScreen(level->LevelData().ResultScreen());
}

}  // namespace Tambrel
