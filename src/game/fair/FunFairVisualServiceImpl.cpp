#include "game/fair/FunFairVisualServiceImpl.h"

#include "game/GameManager.h"
#include "game/assets/FunFairAssetService.h"
#include "game/fair/TrophyRoots.h"
#include "game/fair/cameras/FunFairCameraController.h"
#include "game/fair/cameras/FunFairFreeLook.h"
#include "game/fair/scene/FunFairController.h"
#include "game/fair/scene/FunFairFreeLookTutorial.h"
#include "game/fair/scene/ItemGroup.h"
#include "game/fair/scene/LocationController.h"
#include "game/sounds/FunFairSoundsController.h"
#include "services/SceneRoots.h"
#include "services/data/DataHub.h"
#include "services/data/FunFairData.h"
#include "services/data/levels/LevelDataInterfaces.h"
#include "services/fair/IFunFairServices.h"
#include "services/levels/ILevelService.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"
#include "services/rewards/ITrophiesService.h"
#include "services/screens/IScreenService.h"

#include <set>

using namespace Engine;
using Kit::WaitForTimeSequenceStep;

namespace Tambrel {

const std::string& FunFairVisualServiceImpl::TutorialShowedPrefsKey = PrefsKeys::FunFair::FreeLookTutorialShowed;

FunFairVisualServiceImpl::FunFairVisualServiceImpl(IFunFairUnlockService& unlocks, const FunFairAssetService& assets,
                                                   IGameEventService& events, ILevelService& levels,
                                                   ITrophiesService& trophies, IScreenService& screens,
                                                   IPrefsService& prefs)
    : unlockService(unlocks),
      assetService(assets),
      gameEventService(events),
      levelService(levels),
      trophiesService(trophies),
      screenService(screens),
      prefsService(prefs),
      funFairData(DataHub::FunFair()) {
    showsAndHides.Add(events.FunFairEvents.FunFairShowed, {this, &FunFairVisualServiceImpl::WatchForTutorial});
    showsAndHides.Add(events.FunFairEvents.HidePreparing, [this] {
        firstUnlock.End();
        firstZoom.End();
    });
}

bool FunFairVisualServiceImpl::TryShowUnlock() {
    AssertNoneStartMode();
    DisposeActiveSequence();
    const bool wasActive = IsFunFairActive();
    if (!TryShowNewTrophyUnlock() && !TryShowNewItemUnlock() && !TryShowNewLocationUnlock()) return false;

    if (!wasActive) gameEventService.FunFairEvents.FunFairShowed.Raise();
    startMode = FunFairMode::NewUnlock;
    screenService.ShowScreen(ScreenType::FunFair);
    return true;
}

void FunFairVisualServiceImpl::StartFreeLook() {
    AssertNoneStartMode();
    startMode = FunFairMode::FreeLook;
    ActivateFreeLookModeAndWaitForExit();
    const LocationController& first = GetFirstLocation();
    JumpTo(first.CameraAnchor());
    screenService.ShowScreen(ScreenType::FunFair);
    gameEventService.FunFairEvents.CloseButtonRequested.Raise();
    gameEventService.FunFairDecorEvents.DecorScrollRequest.Raise();
    ShowFreeLookTutorialIfNeeded(first.LocationId());
}

void FunFairVisualServiceImpl::HideFunFair() {
    exitClicks.End();
    if (IsFunFairActive()) {
        gameEventService.FunFairEvents.HidePreparing.Raise();
        activeFunFair->Owner().SetActive(false);
    }
    DisposeActiveSequence();
    startMode = FunFairMode::None;
}

FunFairController& FunFairVisualServiceImpl::ActiveFunFair() {
    if (!activeFunFair) activeFunFair = &CreateFunFair();
    return *activeFunFair;
}

FunFairController& FunFairVisualServiceImpl::CreateFunFair() {
    FunFairController& fair = assetService.InstantiateFunFair(SceneRoots::Instance().Game.Get());
    const std::vector<std::string> ids = funFairData.AllLocationIds();
    for (const std::string& id : std::set(ids.begin(), ids.end())) {
        LocationController* location = fair.FindLocationController(id);
        if (!location) continue;  // an error once somebody wants to see it
        location->InitializeLockedState(!unlockService.IsLocationUnlocked(id));
        location->ShowUnlockedItemsImmediately([this](Text item) { return unlockService.GetUnlockedVariantId(item); });
    }
    // Off first, or its music would begin and end at once.
    SceneObject& root = fair.Owner();
    root.SetActive(false);
    root.Add<FunFairCameraController>();
    root.Add<FunFairFreeLookCameraController>();
    root.Add<FunFairSoundsController>();
    root.Add<FunFairFreeLookTutorial>();
    return fair;
}

bool FunFairVisualServiceImpl::IsFunFairActive() const {
    return activeFunFair && activeFunFair->Owner().IsActiveSelf();
}

bool FunFairVisualServiceImpl::SwitchOn() {
    const bool wasActive = IsFunFairActive();
    ActiveFunFair().Owner().SetActive(true);
    return wasActive;
}

LocationController& FunFairVisualServiceImpl::GetLocation(const std::string& locationId) {
    if (LocationController* location = ActiveFunFair().FindLocationController(locationId)) return *location;
    throw InvalidOperation("The fun fair has no location called " + locationId + ".");
}

LocationController& FunFairVisualServiceImpl::GetFirstLocation() {
    return GetLocation(funFairData.locationIdsUnlockedByDefault.at(0));
}

void FunFairVisualServiceImpl::JumpTo(const Transform& anchor) {
    gameEventService.FunFairEvents.CameraMovedImmediately.Raise(CameraAnchorInfo::CreateWithTransform(anchor));
}

bool FunFairVisualServiceImpl::TryShowNewTrophyUnlock() {
    for (const TrophyType type : AllTypesExceptNone) {
        if (trophiesService.GetLevelTrophy(type) <= trophiesService.GetLevelTrophyInLobby(type)) continue;
        Run(CreateShowNewTrophySequence(type));
        return true;
    }
    return false;
}

bool FunFairVisualServiceImpl::TryShowNewItemUnlock() {
    const ItemData* item = unlockService.GetNextUnlockItemData();
    if (item) Run(CreateShowNewItemSequence(item->id));
    return item != nullptr;
}

// A location opens before the first level there, or after it for those who quit at the result of the level before.
bool FunFairVisualServiceImpl::TryShowNewLocationUnlock() {
    for (const LevelInfo& level : {levelService.GetNextLevelInfo(), levelService.GetLevelInfo()}) {
        const EnvironmentType place = level.LevelData()->CommonLevelData().environmentType;
        const std::optional<std::string> id = FunFairData::GetLocationIdOpenedWithEnvironment(place);
        if (!id || unlockService.IsLocationUnlocked(*id)) continue;
        Run(CreateShowNewLocationSequence(*id));
        return true;
    }
    return false;
}

FunFairSequence FunFairVisualServiceImpl::CreateShowNewTrophySequence(TrophyType trophyType) {
    const Transform& overview = GetLocation(funFairData.trophiesLocationId).CameraAnchor();
    TrophyRoots* stands = TrophyRoots::Instance();
    if (!stands) throw InvalidOperation("The fun fair has no stands for trophies.");

    FunFairSequence show;
    if (SwitchOn()) {
        show.AddStep<MoveCameraSequenceStep>(overview, gameEventService);
    } else {
        JumpTo(overview);
        show.AddStep<WaitForTimeSequenceStep>(1.0f);
    }
    show.AddStep<MoveCameraSequenceStep>(stands->GetCameraAnchor(trophyType), gameEventService);
    show.AddStep<PlaceNewTrophySequenceStep>(trophiesService, gameEventService, *stands, trophyType);
    show.AddStep<TrophyUnlockPanelSequenceStep>(trophyType);
    show.AddStep<MoveCameraSequenceStep>(overview, gameEventService);
    return show;
}

FunFairSequence FunFairVisualServiceImpl::CreateShowNewItemSequence(const std::string& itemId) {
    const std::optional<ItemQueryData> item = ActiveFunFair().QueryItem(itemId);
    if (!item) throw InvalidOperation("The fun fair has no place for " + itemId + ".");
    LocationController& location = *item->parentLocationController;
    const bool isOpen = unlockService.IsLocationUnlocked(location.LocationId());
    const bool wasActive = SwitchOn();
    if (!wasActive) JumpTo((isOpen ? location : GetFirstLocation()).CameraAnchor());

    FunFairEvents& events = gameEventService.FunFairEvents;
    FunFairSequence show;
    if (!isOpen) {
        unlockService.UnlockLocation(location.LocationId());
        show.AddStep<ShowNewLocationSequenceStep>(location, gameEventService);
    }
    show.AddStep([&events, itemId] { events.ItemPreviewStarted.Raise(itemId); });
    if (isOpen && wasActive) show.AddStep<MoveCameraSequenceStep>(location.CameraAnchor(), gameEventService);
    if (isOpen && !wasActive) show.AddStep<WaitForTimeSequenceStep>(0.5f);
    show.AddStep<MoveCameraSequenceStep>(item->itemGroup->CameraAnchor(), gameEventService);
    show.AddStep([&events, itemId] { events.ItemUnlockPanelRequested.Raise(itemId); });
    show.AddStep<WaitForItemUnlockSequenceStep>(gameEventService);
    show.AddStep<WaitForTimeSequenceStep>(1.0f);
    show.AddStep<MoveCameraSequenceStep>(location.CameraAnchor(), gameEventService);
    return show;
}

FunFairSequence FunFairVisualServiceImpl::CreateShowNewLocationSequence(const std::string& locationId) {
    LocationController& location = GetLocation(locationId);
    if (!SwitchOn()) JumpTo(GetFirstLocation().CameraAnchor());
    unlockService.UnlockLocation(locationId);

    FunFairSequence show;
    show.AddStep<ShowNewLocationSequenceStep>(location, gameEventService);
    return show;
}

// Every show ends alike: after a breath the player may look around.
void FunFairVisualServiceImpl::Run(FunFairSequence show) {
    show.AddStep<WaitForTimeSequenceStep>(0.3f);
    show.AddStep({this, &FunFairVisualServiceImpl::RunFreeLookAndWaitForContinue});
    funFairSequence = std::make_unique<FunFairSequence>(std::move(show));
    funFairSequence->Run();
}

void FunFairVisualServiceImpl::DisposeActiveSequence() {
    if (const auto over = std::move(funFairSequence)) over->Dispose();
}

void FunFairVisualServiceImpl::RunFreeLookAndWaitForContinue() {
    ActivateFreeLookModeAndWaitForExit();
    gameEventService.FunFairEvents.ContinueButtonRequested.Raise();
}

void FunFairVisualServiceImpl::ActivateFreeLookModeAndWaitForExit() {
    FunFairEvents& events = gameEventService.FunFairEvents;
    if (!SwitchOn()) events.FunFairShowed.Raise();
    exitClicks.Add(events.ContinueClicked, {this, &FunFairVisualServiceImpl::Exit});
    exitClicks.Add(events.CloseClicked, {this, &FunFairVisualServiceImpl::Exit});
    events.CameraFreeLookSetActive.Raise(true);
}

// The fair stays to be seen: another show may follow, and whoever comes next hides it.
void FunFairVisualServiceImpl::Exit() {
    const FunFairMode mode = std::exchange(startMode, FunFairMode::None);
    exitClicks.End();
    gameEventService.FunFairEvents.CameraFreeLookSetActive.Raise(false);
    switch (mode) {
        case FunFairMode::FreeLook: GameManager::Instance()->RequestGameState(GameStateType::Grinding); break;
        case FunFairMode::NewUnlock: gameEventService.FunFairEvents.NewUnlockShowFinished.Raise(); break;
        case FunFairMode::None: throw InvalidOperation("Nobody is visiting the fun fair.");
    }
}

void FunFairVisualServiceImpl::AssertNoneStartMode() const {
    if (startMode != FunFairMode::None) throw InvalidOperation("A visit to the fun fair is under way.");
}

void FunFairVisualServiceImpl::WatchForTutorial() {
    if (prefsService.GetBool(TutorialShowedPrefsKey, false)) return;
    FunFairEvents& events = gameEventService.FunFairEvents;
    firstUnlock = events.ItemUnlocked.Subscribe([this](const FunFairEvents::ItemUnlockInfo&) {
        firstUnlock.End();
        ShowFreeLookTutorialIfNeeded(GetFirstLocation().LocationId());
    });
    firstZoom = events.CameraZoomedIn.Subscribe([this] {
        firstZoom.End();
        prefsService.SetBool(TutorialShowedPrefsKey, true);
    });
}

void FunFairVisualServiceImpl::ShowFreeLookTutorialIfNeeded(const std::string& locationId) {
    if (prefsService.GetBool(TutorialShowedPrefsKey, false)) return;
    if (!activeFunFair) throw InvalidOperation("There is no fun fair to point at.");
    const LocationController& location = GetLocation(locationId);
    for (const std::string& itemId : location.GetItemGroupIds()) {
        if (!unlockService.GetUnlockedVariantId(itemId)) continue;
        gameEventService.FunFairEvents.FreeLookTutorialRequested.Raise(location.FindItemGroup(itemId)->Pose());
        return;
    }
}

}  // namespace Tambrel
