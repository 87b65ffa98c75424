#pragma once
#include "game/meta/trophies/TrophyType.h"
#include "game/services/events/GameEvents.h"
#include "ui/kit/park/StepSequence.h"

namespace Kit {
class TrophyAnimator;
}

// A show of the fun fair, and the steps that it has besides Kit's for waiting and acting.
namespace Tambrel {

class ITrophiesService;
class LocationController;
class NewTrophyUnlockPanel;
class TrophyRoots;

using FunFairSequence = Kit::StepSequence;
using FunFairSequenceStepBase = Kit::SequenceStep;

class MoveCameraSequenceStep final : public Kit::WaitingSequenceStep {
public:
    // Also from a transform or a CameraAnchorInfo; the pose is taken now.
    MoveCameraSequenceStep(const FunFairEvents::CameraMoveStartInfo& target, IGameEventService& events)
        : cameraMoveStartInfo(target), gameEventService(events) {}
    void Run() override;

private:
    FunFairEvents::CameraMoveStartInfo cameraMoveStartInfo;
    IGameEventService& gameEventService;
};

// Flies there, lets the lock open and waits until the scenery has landed.
class ShowNewLocationSequenceStep final : public Kit::WaitingSequenceStep {
public:
    ShowNewLocationSequenceStep(LocationController& location, IGameEventService& events);
    void Run() override;
    void Dispose() override;  // a show that is cut short leaves the location open, as it is stored

private:
    void OpenLock();
    void DropScenery();

    Engine::Ref<LocationController> newLocation;
    IGameEventService& gameEventService;
    std::shared_ptr<Engine::Event<>> lockOpened;  // the lock's animation may outlive the step
    bool hasScenery = false;
};

// The trophy exists, hidden, from the moment the show is put together.
class PlaceNewTrophySequenceStep final : public Kit::WaitingSequenceStep {
public:
    PlaceNewTrophySequenceStep(ITrophiesService& trophies, IGameEventService& events, TrophyRoots& roots,
                               TrophyType type);
    void Run() override;
    void Dispose() override;  // it stands there at rest, also when the step never ran

private:
    void PlaceNewTrophy();

    ITrophiesService& trophiesService;
    IGameEventService& gameEventService;
    Engine::Ref<TrophyRoots> trophyRoots;
    TrophyType trophyType;
    Engine::Ref<Kit::TrophyAnimator> newTrophyAnimator;
};

class TrophyUnlockPanelSequenceStep final : public Kit::WaitingSequenceStep {
public:
    explicit TrophyUnlockPanelSequenceStep(TrophyType type) : trophyType(type) {}
    void Run() override;
    void Dispose() override { DisposePanel(); }

private:
    void DisposePanel();

    TrophyType trophyType;
    Engine::Ref<NewTrophyUnlockPanel> panel;
    std::shared_ptr<Engine::Event<>> panelHidden;  // the panel goes only at the end of the frame
};

// Any item will do.
class WaitForItemUnlockSequenceStep final : public Kit::WaitingSequenceStep {
public:
    explicit WaitForItemUnlockSequenceStep(IGameEventService& events) : gameEventService(events) {}
    void Run() override { CompleteOn(gameEventService.FunFairEvents.ItemUnlocked); }

private:
    IGameEventService& gameEventService;
};

}  // namespace Tambrel
