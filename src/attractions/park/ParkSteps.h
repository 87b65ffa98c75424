#pragma once
#include "attractions/park/LockVisual.h"
#include "attractions/park/StepSequence.h"
#include "attractions/park/TrophyAnimator.h"

// The steps that the shows of every park have. Each park brings its own events, locations, stands and panel.
namespace Kit {

template <class Events>
class MoveCameraStep : public WaitingSequenceStep {
public:
    // Also from a transform or a CameraAnchorInfo; the pose is taken now.
    MoveCameraStep(const typename Events::CameraMoveStartInfo& target, Events& events)
        : cameraMoveStartInfo(target), events(events) {}

    void Run() override {
        CompleteOn(events.CameraMoveFinished);
        events.CameraMoveStarted.Raise(cameraMoveStartInfo);
    }

private:
    typename Events::CameraMoveStartInfo cameraMoveStartInfo;
    Events& events;
};

// Flies there, lets the lock open and waits until the scenery has landed.
template <class Events, class Location>
class ShowNewLocationStep : public WaitingSequenceStep {
public:
    ShowNewLocationStep(Location& location, Events& events) : newLocation(&location), events(events) {}

    void Run() override {
        When(events.CameraMoveFinished, [this] { OpenLock(); });
        events.CameraMoveStarted.Raise(newLocation->CameraAnchor());
    }

    // A show that is cut short leaves the location open, as it is stored.
    void Dispose() override {
        WaitingSequenceStep::Dispose();
        if (hasScenery || !newLocation) return;
        const auto open = [location = newLocation] { location->InitializeLockedState(false); };
        if (lockOpened) lockOpened->Add(open);
        else open();
    }

private:
    void OpenLock() {
        LockVisual* lock = newLocation->GetLockVisual();
        if (!lock) return DropScenery();
        lockOpened = std::make_shared<Engine::Event<>>();
        When(*lockOpened, [this] { DropScenery(); });
        lock->UnlockAnimated().AppendCallback([opened = lockOpened] { opened->Raise(); });
    }
    void DropScenery() {
        hasScenery = true;
        CompleteOn(events.LocationVisualUnlockFinished);
        events.LocationVisualUnlockStarted.Raise(newLocation->LocationId());
    }

    Engine::Ref<Location> newLocation;
    Events& events;
    std::shared_ptr<Engine::Event<>> lockOpened;  // the lock's animation may outlive the step
    bool hasScenery = false;
};

// The trophy exists, hidden, from the moment the show is put together.
template <class Trophies, class Stands, class Type>
class PlaceNewTrophyStep : public WaitingSequenceStep {
public:
    PlaceNewTrophyStep(Engine::SceneObject& trophy, Type type, Stands& stands, Trophies& trophies,
                       Engine::Event<>& appeared)
        : trophiesService(trophies),
          trophyAppeared(appeared),
          trophyRoots(&stands),
          trophyType(std::move(type)),
          newTrophyAnimator(&trophy.Add<TrophyAnimator>()) {
        trophy.SetActive(false);
    }

    void Run() override {
        trophiesService.EqualizeLevelTrophy(trophyType);
        Place();
        CompleteOn(newTrophyAnimator->AppearanceExit);
        newTrophyAnimator->RunAppearanceToIdle();
        trophyAppeared.Raise();
        trophyRoots->PlaySpawnVfx(trophyType);
    }

    // It stands there at rest, also when the step never ran.
    void Dispose() override {
        WaitingSequenceStep::Dispose();
        if (!newTrophyAnimator) return;
        if (!trophyRoots) return newTrophyAnimator->Owner().Destroy();
        Place();
        newTrophyAnimator->RunIdle();
    }

private:
    void Place() {
        Engine::SceneObject& trophy = newTrophyAnimator->Owner();
        trophy.SetActive(true);
        trophyRoots->ReplaceTrophy(trophyType, trophy);
        trophy.Pose().ResetLocal();
    }

    Trophies& trophiesService;
    Engine::Event<>& trophyAppeared;
    Engine::Ref<Stands> trophyRoots;
    Type trophyType;
    Engine::Ref<TrophyAnimator> newTrophyAnimator;
};

// Shows a panel until the player goes on, and destroys it once it has gone.
template <class Panel>
class PanelStep : public WaitingSequenceStep {
public:
    void Run() override {
        panel = CreatePanel();
        if (!panel) return FireCompletedEvent();
        When(panel->Continue, [this] {
            panelHidden = std::make_shared<Engine::Event<>>();
            When(*panelHidden, [this] {
                Dispose();
                FireCompletedEvent();
            });
            panel->Hide([hidden = panelHidden](Panel&) { hidden->Raise(); });
        });
        panel->Show();
    }

    void Dispose() override {
        WaitingSequenceStep::Dispose();
        if (panel) panel->Owner().Destroy();
        panel = nullptr;
    }

private:
    virtual Panel* CreatePanel() const = 0;  // null when there is nowhere to show it

    Engine::Ref<Panel> panel;
    std::shared_ptr<Engine::Event<>> panelHidden;  // the panel goes only at the end of the frame
};

}  // namespace Kit
