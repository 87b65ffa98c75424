#pragma once
#include "attractions/park/StepSequence.h"
#include "engine/core/Subscriptions.h"
#include "framework/services/Services.h"
#include "kit_templates/builder/IBuilderService.h"
#include "kit_templates/builder/data/BuilderData.h"
#include "kit_templates/builder/progress/BuilderDecorService.h"
#include "kit_templates/builder/progress/BuilderUnlockService.h"
#include "kit_templates/builder/progress/PrefsKeys.h"
#include "kit_templates/builder/progress/TrophiesService.h"

namespace Kit::Builder {

class BuilderController;
class LocationController;
using BuilderSequence = StepSequence;

// Makes the park when it is first needed, and directs the player's visits. The start-up queue makes it from a template:
//
//     - {serviceClass: Kit.Builder.BuilderService, serviceTemplate: Prefabs/Kit/Builder/BuilderService}
class BuilderService final : public Engine::Component, public IBuilderService {
public:
    static void Describe(Engine::Describer<BuilderService>& type);

    static constexpr const char* TutorialShowedPrefsKey = PrefsKeys::Builder::FreeLookTutorialShowed;

    // Null in a game without a builder; for the builder's own parts that is an error.
    static IBuilderService* Service() { return Tambrel::Services::GetService<IBuilderService>(); }
    static IBuilderService& RequiredService() { return Tambrel::Services::GetRequiredService<IBuilderService>(); }
    static const Builder::BuilderData& BuilderData() { return Builder::BuilderData::Instance(); }

    IBuilderSettings* Settings() const override { return settings.get(); }
    BuilderEvents& Events() override { return events; }
    Builder::TrophiesService& TrophiesService() override { return trophiesService; }
    BuilderDecorEvents& DecorEvents() override { return decorEvents; }
    BuilderDecorService& DecorService() override { return decorService; }
    BuilderUnlockService& UnlockService() override { return unlockService; }
    BuilderMode Mode() const override { return startMode; }

    void Initialize(std::shared_ptr<IBuilderSettings> data) override { settings = std::move(data); }
    bool TryShowUnlock() override;
    void StartFreeLook() override;
    void HideBuilder() override;

private:
    void OnWake() override;

    BuilderController& ActiveBuilder();  // makes it when it isn't there
    void CreateBuilder();
    bool IsBuilderActive() const;
    bool Activate();  // whether it was active already
    LocationController& Location(const std::string& locationId);
    LocationController& StartLocation();
    void PlaceCamera(const Engine::Transform& anchor);

    // These begin a show's script, if there is something to show.
    std::unique_ptr<BuilderSequence> NextTrophyShow();
    std::unique_ptr<BuilderSequence> NextLocationShow();
    std::unique_ptr<BuilderSequence> NextItemShow();
    void DisposeSequence();
    void OpenFreeLook();

    void ArmTutorial();
    void ShowTutorialIfNeeded();

    Engine::Ref<BuilderController> builderTemplate;  // set in the template

    std::shared_ptr<IBuilderSettings> settings;
    BuilderEvents events;
    BuilderDecorEvents decorEvents;
    Builder::TrophiesService trophiesService;
    BuilderUnlockService unlockService{*this};
    BuilderDecorService decorService{*this};

    Engine::Ref<BuilderController> activeBuilder;
    std::unique_ptr<BuilderSequence> builderSequence;   // that runs, or ran last
    std::unique_ptr<BuilderSequence> disposedSequence;  // one of its own steps may be what ended it
    BuilderMode startMode = BuilderMode::None;
    Engine::Subscriptions showsAndHides, exitClicks;
    Engine::Subscription tutorialUnlock, tutorialZoom;  // while the player hasn't learned to zoom
};

}  // namespace Kit::Builder
