/*
 * Shows a state's screen when the state is entered and closes the state when that screen hides.
 * OnEnter subscribes to a fresh set of screen events and passes them to the UI manager; their hide
 * event leads to CloseState, which has the sequencer close its current state.
 */
#include "ui/kit_templates/flow/SequencerState.h"

#include "framework/services/Services.h"
#include "ui/kit/IUiManager.h"
#include "ui/kit_templates/flow/ISequencer.h"
#include "ui/kit_templates/flow/ScreenStateEvents.h"
#include "ui/kit_templates/flow/SequencerTransition.h"

using namespace Tambrel;

namespace Kit {

void SequencerState::OnEnter() {
    entered.Raise();
    // A state without a template shows nothing, and no screen's hide will close it.
    if (templateAlias.empty()) return;

    auto& ui = Services::GetRequiredService<IUiManager>();
    screenHidden.End();  // a state that was suspended still listens, and would take this hide for its end
    if (isExclusiveUI) ui.ScreenManager().HideCurrent();
    screenStateEvents = std::make_shared<ScreenStateEvents>();
    // Subscribed before Show, so that a hide during it isn't missed.
    screenHidden = screenStateEvents->OnHide().Subscribe({this, &SequencerState::CloseState});
    ui.Show(templateAlias, settings, screenStateEvents);
}

void SequencerState::OnExit() {
    screenHidden.End();
    exited.Raise();
}

void SequencerState::CloseState() { sequencer->CloseCurrentState(); }

// Leaves settings and isExclusiveUI as they are.
void SequencerState::Copy(const ISequencerState& state) {
    stateId = state.StateId();
    sequencer = state.Sequencer();
    stateAlias = state.StateAlias();
    transitions = state.Transitions();
    templateAlias = state.TemplateAlias();
    stateSkip = state.StateSkip();
}

ISequencerTransition& SequencerState::MakeTransition(ISequencerState& state) {
    return *transitions->emplace_back(std::make_shared<SequencerTransition>(state));
}

}  // namespace Kit
