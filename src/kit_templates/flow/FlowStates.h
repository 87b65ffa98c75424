#pragma once
#include "engine/scene/SceneObject.h"
#include "kit_templates/flow/SequencerState.h"

namespace Tambrel {
class IDataStateService;
}

namespace Kit {

namespace Builder {
class IBuilderService;
}

// Shows the template at the path `TemplateAlias` while the start-up queue runs. After a failed start it stays.
class LoaderState : public SequencerState {
public:
    void OnEnter() override;
    void OnExit() override;

private:
    Engine::Ref<Engine::SceneObject> loaderInstance;
};

// Counts this run of the game, and goes on at once.
class RunsCounterState : public SequencerState {
public:
    static constexpr const char* RUNS_KEY = "app.runs";

    void OnEnter() override;

    Tambrel::IDataStateService* data = nullptr;  // set by whoever builds the flow
};

// Asks for a rating, unless that was done before.
class RateUsState : public SequencerState {
public:
    void OnEnter() override;
    void OnExit() override;

private:
    Engine::Subscription popupExit;
};

// A visit to the builder's park, which lasts until the builder says that it is over. Its settings are IBuilderSettings.
class BuilderVisitState : public SequencerState {
public:
    void OnEnter() override;
    void OnExit() override;

private:
    virtual void BeginVisit(Builder::IBuilderService& builder) = 0;

    Engine::Subscription builderExit;
};

class BuilderFreeLookState : public BuilderVisitState {
    void BeginVisit(Builder::IBuilderService& builder) override;
};

// Goes on at once when there is nothing new to show.
class BuilderUnlockState : public BuilderVisitState {
    void BeginVisit(Builder::IBuilderService& builder) override;
};

}  // namespace Kit
