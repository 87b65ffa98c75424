#include "kit_templates/builder/BuilderService.h"

#include "engine/scene/TreeCopy.h"
#include "framework/startup/InitQueueService.h"
#include "framework/state/CustomPrefs.h"
#include "kit/IUiManager.h"
#include "kit_templates/builder/cameras/BuilderCameraController.h"
#include "kit_templates/builder/cameras/BuilderFreeLook.h"
#include "kit_templates/builder/scene/BuilderController.h"
#include "kit_templates/builder/scene/LocationController.h"
#include "kit_templates/builder/shows/BuilderSequenceSteps.h"

using namespace Engine;
using Tambrel::CustomPrefs;

namespace Kit::Builder {

static UiScreenManager& ScreensOverThePark() {
    return Tambrel::Services::GetRequiredService<IUiManager>().ScreenManager();
}

void BuilderService::Describe(Describer<BuilderService>& type) {
    type.Base<Component>();
    Tambrel::InitQueueService<IBuilderService>(type, 999);
    ENGINE_FIELDS(BuilderService, builderTemplate);
}
ENGINE_REGISTER(BuilderService);

void BuilderService::OnWake() {
    showsAndHides.Add(events.BuilderShowed, {this, &BuilderService::ArmTutorial});
    showsAndHides.Add(events.HidePreparing, [this] {
        tutorialUnlock.End();
        tutorialZoom.End();
    });
}

bool BuilderService::TryShowUnlock() {
    DisposeSequence();
    const bool wasActive = IsBuilderActive();
    builderSequence = NextTrophyShow();
    if (!builderSequence) builderSequence = NextLocationShow();
    if (!builderSequence) builderSequence = NextItemShow();
    if (!builderSequence) return false;

    // Every show ends alike: after a breath the player may look around.
    builderSequence->AddStep<WaitForTimeSequenceStep>(0.3f);
    builderSequence->AddStep([this] {
        OpenFreeLook();
        events.RequestContinueButton();
    });
    builderSequence->Run();

    startMode = BuilderMode::NewUnlock;
    if (!wasActive) {
        ScreensOverThePark().HideCurrentAndShow(UiScreenType::Builder);
        events.ShowBuilder();
    }
    return true;
}

void BuilderService::StartFreeLook() {
    if (startMode != BuilderMode::None) throw InvalidOperation("A visit to the builder is under way.");
    startMode = BuilderMode::FreeLook;
    OpenFreeLook();
    PlaceCamera(StartLocation().CameraAnchor());
    ScreensOverThePark().HideCurrentAndShow(UiScreenType::Builder);
    events.RequestCloseButton();
    decorEvents.RequestDecorScroll();
    ShowTutorialIfNeeded();
}

void BuilderService::HideBuilder() {
    exitClicks.End();
    events.SetCameraFreeLookActive(false);
    const bool wasShow = std::exchange(startMode, BuilderMode::None) == BuilderMode::NewUnlock;
    if (wasShow && TryShowUnlock()) return;

    if (IsBuilderActive()) {
        activeBuilder->Owner().SetActive(false);
        ScreensOverThePark().HideCurrent();
    }
    if (wasShow) events.FinishNewUnlockShow();
    DisposeSequence();
    events.Exit();
}

BuilderController& BuilderService::ActiveBuilder() {
    if (!activeBuilder) CreateBuilder();
    return *activeBuilder;
}

void BuilderService::CreateBuilder() {
    if (!settings || !builderTemplate) throw InvalidOperation("The builder needs its settings and a park's template.");

    decorService.ForgetObjects();
    activeBuilder = &Instantiate(*builderTemplate, settings->Root());
    for (const std::string& id : BuilderData().LocationIds()) {
        LocationController& location = Location(id);
        location.InitializeLockedState(!unlockService.IsLocationUnlocked(id));
        location.ShowUnlockedItemsImmediately(
            std::bind_front(&BuilderUnlockService::GetUnlockedVariantId, &unlockService));
    }
    SceneObject& root = activeBuilder->Owner();
    root.Add<BuilderCameraController>();
    root.Add<BuilderFreeLookCameraController>();
    root.SetActive(false);
}

bool BuilderService::IsBuilderActive() const { return activeBuilder && activeBuilder->Owner().IsActiveSelf(); }

bool BuilderService::Activate() {
    if (IsBuilderActive()) return true;
    ActiveBuilder().Owner().SetActive(true);
    return false;
}

LocationController& BuilderService::Location(const std::string& locationId) {
    LocationController* location = ActiveBuilder().FindLocationController(locationId);
    if (!location) throw InvalidOperation("The park has no location called " + locationId + ".");
    return *location;
}

LocationController& BuilderService::StartLocation() {
    return Location(BuilderData().LocationIdsUnlockedByDefault().at(0));
}

void BuilderService::PlaceCamera(const Transform& anchor) {
    events.ImmediateCameraMove(BuilderEvents::CameraAnchorInfo::CreateWithTransform(anchor));
}

std::unique_ptr<BuilderSequence> BuilderService::NextTrophyShow() {
    const std::vector<std::string> types = BuilderData().TrophyTypes();
    const auto type = std::ranges::find_if(types, [this](const std::string& each) {
        return trophiesService.GetLevelTrophy(each) > trophiesService.GetLevelTrophyInLobby(each);
    });
    if (type == types.end()) return nullptr;

    const Transform& overview = Location(BuilderData().TrophiesLocationId()).CameraAnchor();
    const Ref<TrophyRoots> stands = TrophyRoots::Instance();
    auto show = std::make_unique<BuilderSequence>();
    if (Activate()) {
        show->AddStep<MoveCameraSequenceStep>(overview);
    } else {
        PlaceCamera(overview);
        show->AddStep<WaitForTimeSequenceStep>(1.0f);
    }
    show->AddStep<MoveCameraSequenceStep>(stands->GetCameraAnchor(*type));
    show->AddStep<PlaceNewTrophySequenceStep>(*stands, *type);
    show->AddStep<TrophyUnlockPanelSequenceStep>(*type);
    show->AddStep<MoveCameraSequenceStep>(overview);
    return show;
}

std::unique_ptr<BuilderSequence> BuilderService::NextLocationShow() {
    for (const std::string& id : BuilderData().LocationIds()) {
        if (unlockService.IsLocationUnlocked(id) || !unlockService.IsLocationQueued(id)) continue;
        if (!Activate()) PlaceCamera(StartLocation().CameraAnchor());
        unlockService.UnlockLocation(id);
        auto show = std::make_unique<BuilderSequence>();
        show->AddStep<ShowNewLocationSequenceStep>(Location(id));
        return show;
    }
    return nullptr;
}

std::unique_ptr<BuilderSequence> BuilderService::NextItemShow() {
    const ItemData* next = unlockService.GetNextUnlockItemData();
    if (!next) return nullptr;
    const std::optional<ItemQueryData> item = ActiveBuilder().QueryItem(next->Id());
    if (!item) throw InvalidOperation("The park has no place for " + next->Id() + ".");

    LocationController& location = *item->parentLocationController;
    const bool wasOpen = unlockService.IsLocationUnlocked(location.LocationId());
    const bool wasActive = Activate();
    if (!wasActive) PlaceCamera(wasOpen ? location.CameraAnchor() : StartLocation().CameraAnchor());

    auto show = std::make_unique<BuilderSequence>();
    if (!wasOpen) {
        unlockService.UnlockLocation(location.LocationId());
        show->AddStep<ShowNewLocationSequenceStep>(location);
    }
    show->AddStep([this, id = item->itemId] { events.StartItemPreview(id); });
    if (wasOpen) {
        if (wasActive) show->AddStep<MoveCameraSequenceStep>(location.CameraAnchor());
        else show->AddStep<WaitForTimeSequenceStep>(0.5f);
    }
    show->AddStep<MoveCameraSequenceStep>(item->itemGroup->CameraAnchor());
    show->AddStep([this, id = item->itemId] { events.RequestItemUnlockPanel(id); });
    show->AddStep<WaitForItemUnlockSequenceStep>();
    show->AddStep<WaitForTimeSequenceStep>(1.0f);
    show->AddStep<MoveCameraSequenceStep>(location.CameraAnchor());
    return show;
}

void BuilderService::DisposeSequence() {
    if (!builderSequence) return;
    disposedSequence = std::move(builderSequence);
    disposedSequence->Dispose();
}

void BuilderService::OpenFreeLook() {
    if (!Activate()) events.ShowBuilder();
    exitClicks.End();
    exitClicks.Add(events.ContinueClicked, {this, &BuilderService::HideBuilder});
    exitClicks.Add(events.CloseClicked, {this, &BuilderService::HideBuilder});
    events.SetCameraFreeLookActive(true);
}

void BuilderService::ArmTutorial() {
    if (CustomPrefs::GetBool(TutorialShowedPrefsKey)) return;
    tutorialUnlock = events.ItemUnlocked.Subscribe([this](const BuilderEvents::ItemUnlockInfo&) {
        tutorialUnlock.End();
        ShowTutorialIfNeeded();
    });
    tutorialZoom = events.CameraZoomedIn.Subscribe([this] {
        tutorialZoom.End();
        CustomPrefs::SetBool(TutorialShowedPrefsKey, true);
    });
}

// Points at the first thing that stands where visits begin.
void BuilderService::ShowTutorialIfNeeded() {
    if (CustomPrefs::GetBool(TutorialShowedPrefsKey)) return;
    const LocationController& start = StartLocation();
    for (const std::string& itemId : start.GetItemGroupIds()) {
        if (unlockService.GetUnlockedVariantId(itemId)) {
            return events.RequestFreeLookTutorial(start.FindItemGroup(itemId)->Pose());
        }
    }
}

}  // namespace Kit::Builder
