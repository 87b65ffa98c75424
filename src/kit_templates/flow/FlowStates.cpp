/*
 * Holds the steps of the flow that do work of their own: starting the game, counting runs, asking
 * for a rating and visiting the builder. Each begins its work on entry and calls CloseState when
 * that is done, at once or from a callback. CloseState closes whichever state is current, so
 * subscriptions end on exit, lest a late event close a different state.
 */
#include "kit_templates/flow/FlowStates.h"

#include "engine/core/Log.h"
#include "engine/resources/Resources.h"
#include "engine/scene/TreeCopy.h"
#include "framework/services/Services.h"
#include "framework/startup/InitializationQueue.h"
#include "framework/startup/InitializationQueueConfiguration.h"
#include "framework/state/IDataStateService.h"
#include "kit/items/IScreenSettings.h"
#include "kit/rateus/RateUsPopup.h"
#include "kit_templates/builder/IBuilderService.h"

using namespace Engine;
using namespace Tambrel;

namespace Kit {

void LoaderState::OnEnter() {
    if (const auto loader = Resources::Load<Template>(TemplateAlias())) loaderInstance = &Instantiate(loader->Root());
    else Log::Error("There is no template " + TemplateAlias() + " to show while the game starts.");

    InitializationQueue::Instance()
        .SetOnComplete({this, &LoaderState::CloseState})
        .SetOnError([](const InitializableService& service, InitializationStatus status) {
            Log::Error("Initialization failed on " + service.serviceType->Name() + " with " + NameOf(status) + ".");
        })
        .Apply(InitializationQueueConfiguration::Instance());
}

void LoaderState::OnExit() {
    SequencerState::OnExit();
    // Null when the template wasn't found; the queue runs even then.
    if (loaderInstance) loaderInstance->Destroy();
}

void RunsCounterState::OnEnter() {
    // Stored before closing, because the choice of the next state reads this count.
    data->Set(RUNS_KEY, data->Get(RUNS_KEY, 0) + 1);
    CloseState();
}

void RateUsState::OnEnter() {
    SequencerState::OnEnter();
    // Subscribed before Show, so that an exit during the call isn't missed.
    popupExit = RateUsPopup::OnExit().Subscribe({this, &RateUsState::CloseState});
    if (!RateUsPopup::Show()) CloseState();
}

void RateUsState::OnExit() {
    popupExit.End();
    SequencerState::OnExit();
}

void BuilderVisitState::OnEnter() {
    SequencerState::OnEnter();
    auto builderSettings = OptionalSettings<Builder::IBuilderSettings>(Settings());

    auto& builder = Services::GetRequiredService<Builder::IBuilderService>();
    builder.Initialize(std::move(builderSettings));
    // BeginVisit comes last, so the builder has its settings and its exit is heard from the start.
    builderExit = builder.Events().OnExit.Subscribe({this, &BuilderVisitState::CloseState});
    BeginVisit(builder);
}

void BuilderVisitState::OnExit() {
    builderExit.End();
    SequencerState::OnExit();
}

void BuilderFreeLookState::BeginVisit(Builder::IBuilderService& builder) { builder.StartFreeLook(); }

void BuilderUnlockState::BeginVisit(Builder::IBuilderService& builder) {
    // With nothing shown there is no visit to wait for, so the state closes itself.
    if (!builder.TryShowUnlock()) CloseState();
}

}  // namespace Kit
