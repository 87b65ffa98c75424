#include "game/meta/funfair/FunFairSequence.h"

#include "game/meta/funfair/scene/LocationController.h"
#include "game/meta/funfair/scene/LocationLockVisual.h"
#include "game/meta/trophies/TrophyRoots.h"
#include "game/services/SceneRoots.h"
#include "game/services/rewards/ITrophiesService.h"
#include "ui/kit/park/TrophyAnimator.h"
#include "ui/screens/funfair/NewTrophyUnlockPanel.h"

using namespace Engine;

namespace Tambrel {

void MoveCameraSequenceStep::Run() {
    CompleteOn(gameEventService.FunFairEvents.CameraMoveFinished);
    gameEventService.FunFairEvents.CameraMoveStarted.Raise(cameraMoveStartInfo);
}

ShowNewLocationSequenceStep::ShowNewLocationSequenceStep(LocationController& location, IGameEventService& events)
    : newLocation(&location), gameEventService(events) {}

void ShowNewLocationSequenceStep::Run() {
    When(gameEventService.FunFairEvents.CameraMoveFinished, [this] { OpenLock(); });
    gameEventService.FunFairEvents.CameraMoveStarted.Raise(newLocation->CameraAnchor());
}

void ShowNewLocationSequenceStep::OpenLock() {
    LocationLockVisual* lock = newLocation->GetLockVisual();
    if (!lock) return DropScenery();
    lockOpened = std::make_shared<Event<>>();
    When(*lockOpened, [this] { DropScenery(); });
    lock->UnlockAnimated().AppendCallback([opened = lockOpened] { opened->Raise(); });
}

void ShowNewLocationSequenceStep::DropScenery() {
    hasScenery = true;
    CompleteOn(gameEventService.FunFairEvents.LocationVisualUnlockFinished);
    gameEventService.FunFairEvents.LocationVisualUnlockStarted.Raise(newLocation->LocationId());
}

void ShowNewLocationSequenceStep::Dispose() {
    WaitingSequenceStep::Dispose();
    if (hasScenery || !newLocation) return;
    const auto open = [location = newLocation] { location->InitializeLockedState(false); };
    if (lockOpened) lockOpened->Add(open);
    else open();
}

PlaceNewTrophySequenceStep::PlaceNewTrophySequenceStep(ITrophiesService& trophies, IGameEventService& events,
                                                       TrophyRoots& roots, TrophyType type)
    : trophiesService(trophies), gameEventService(events), trophyRoots(&roots), trophyType(type) {
    SceneObject& trophy =
        InstantiateTrophy(trophies, type, trophies.GetLevelTrophy(type), SceneRoots::Instance().Game.Get());
    newTrophyAnimator = &trophy.Add<Kit::TrophyAnimator>();
    trophy.SetActive(false);
}

void PlaceNewTrophySequenceStep::Run() {
    trophiesService.EqualizeLevelTrophy(trophyType);
    PlaceNewTrophy();
    CompleteOn(newTrophyAnimator->AppearanceExit);
    newTrophyAnimator->RunAppearanceToIdle();
    gameEventService.FunFairEvents.TrophyAppeared.Raise();
    trophyRoots->PlaySpawnVfx(trophyType);
}

void PlaceNewTrophySequenceStep::Dispose() {
    WaitingSequenceStep::Dispose();
    if (!newTrophyAnimator) return;
    PlaceNewTrophy();
    newTrophyAnimator->RunIdle();
}

void PlaceNewTrophySequenceStep::PlaceNewTrophy() {
    SceneObject& trophy = newTrophyAnimator->Owner();
    trophy.SetActive(true);
    trophyRoots->ReplaceTrophy(trophyType, trophy);
    trophy.Pose().ResetLocal();
}

void TrophyUnlockPanelSequenceStep::Run() {
    panel = &NewTrophyUnlockPanel::Create(trophyType);
    When(panel->Continue, [this] {
        panelHidden = std::make_shared<Event<>>();
        When(*panelHidden, [this] {
            DisposePanel();
            FireCompletedEvent();
        });
        panel->Hide([hidden = panelHidden](NewTrophyUnlockPanel&) { hidden->Raise(); });
    });
    panel->Show();
}

void TrophyUnlockPanelSequenceStep::DisposePanel() {
    WaitingSequenceStep::Dispose();
    if (panel) panel->Owner().Destroy();
    panel = nullptr;
}

}  // namespace Tambrel
