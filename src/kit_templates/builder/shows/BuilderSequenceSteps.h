#pragma once
#include "attractions/park/ParkSteps.h"
#include "kit_templates/builder/BuilderService.h"
#include "kit_templates/builder/scene/BuilderController.h"
#include "kit_templates/builder/scene/LocationController.h"
#include "kit_templates/builder/scene/TrophyRoots.h"
#include "kit_templates/builder/screen/NewTrophyUnlockPanel.h"

// The steps of the builder's shows, besides those for waiting and acting. They work with the running builder service.
namespace Kit::Builder {

using BuilderSequenceStepBase = SequenceStep;

class MoveCameraSequenceStep final : public MoveCameraStep<BuilderEvents> {
public:
    explicit MoveCameraSequenceStep(const BuilderEvents::CameraMoveStartInfo& target)
        : MoveCameraStep(target, BuilderService::RequiredService().Events()) {}
};

class ShowNewLocationSequenceStep final : public ShowNewLocationStep<BuilderEvents, LocationController> {
public:
    explicit ShowNewLocationSequenceStep(LocationController& location)
        : ShowNewLocationStep(location, BuilderService::RequiredService().Events()) {}
};

// Any item will do.
class WaitForItemUnlockSequenceStep final : public WaitingSequenceStep {
public:
    void Run() override { CompleteOn(BuilderService::RequiredService().Events().ItemUnlocked); }
};

class PlaceNewTrophySequenceStep final : public PlaceNewTrophyStep<TrophiesService, TrophyRoots, std::string> {
public:
    PlaceNewTrophySequenceStep(TrophyRoots& roots, const std::string& type)
        : PlaceNewTrophySequenceStep(roots, type, BuilderService::RequiredService()) {}

private:
    PlaceNewTrophySequenceStep(TrophyRoots& roots, const std::string& type, IBuilderService& builder)
        : PlaceNewTrophyStep(
              InstantiateTrophy(type, builder.TrophiesService().GetLevelTrophy(type), BuilderController::GameRoot()),
              type, roots, builder.TrophiesService(), builder.Events().TrophyAppeared) {}
};

class TrophyUnlockPanelSequenceStep final : public PanelStep<NewTrophyUnlockPanel> {
public:
    explicit TrophyUnlockPanelSequenceStep(std::string type) : trophyType(std::move(type)) {}

private:
    NewTrophyUnlockPanel* CreatePanel() const override { return NewTrophyUnlockPanel::Create(trophyType); }

    std::string trophyType;
};

}  // namespace Kit::Builder
