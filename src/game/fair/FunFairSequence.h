#pragma once
#include "attractions/park/ParkSteps.h"
#include "game/fair/TrophyRoots.h"
#include "game/fair/scene/LocationController.h"
#include "services/events/GameEvents.h"
#include "services/rewards/ITrophiesService.h"
#include "ui/screens/funfair/NewTrophyUnlockPanel.h"

// A show of the fun fair, and the steps that it has besides Kit's for waiting and acting.
namespace Tambrel {

using FunFairSequence = Kit::StepSequence;
using FunFairSequenceStepBase = Kit::SequenceStep;

class MoveCameraSequenceStep final : public Kit::MoveCameraStep<FunFairEvents> {
public:
    MoveCameraSequenceStep(const FunFairEvents::CameraMoveStartInfo& target, IGameEventService& eventService)
        : MoveCameraStep(target, eventService.FunFairEvents) {}
};

class ShowNewLocationSequenceStep final : public Kit::ShowNewLocationStep<FunFairEvents, LocationController> {
public:
    ShowNewLocationSequenceStep(LocationController& location, IGameEventService& eventService)
        : ShowNewLocationStep(location, eventService.FunFairEvents) {}
};

class PlaceNewTrophySequenceStep final : public Kit::PlaceNewTrophyStep<ITrophiesService, TrophyRoots, TrophyType> {
public:
    PlaceNewTrophySequenceStep(ITrophiesService& trophies, IGameEventService& events, TrophyRoots& roots,
                               TrophyType type);
};

class TrophyUnlockPanelSequenceStep final : public Kit::PanelStep<NewTrophyUnlockPanel> {
public:
    explicit TrophyUnlockPanelSequenceStep(TrophyType type) : trophyType(type) {}

private:
    NewTrophyUnlockPanel* CreatePanel() const override { return &NewTrophyUnlockPanel::Create(trophyType); }

    TrophyType trophyType;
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
