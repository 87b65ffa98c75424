#include "kit_templates/flow/SequencerState.h"

#include "framework/services/Services.h"
#include "kit/IUiManager.h"
#include "kit_templates/flow/ISequencer.h"
#include "kit_templates/flow/ScreenStateEvents.h"
#include "kit_templates/flow/SequencerTransition.h"

using namespace Tambrel;

namespace Kit {

void SequencerState::OnEnter() {
    entered.Raise();
    if (templateAlias.empty()) return;

    auto& ui = Services::GetRequiredService<IUiManager>();
    if (isExclusiveUI) ui.ScreenManager().HideCurrent();
    screenStateEvents = std::make_shared<ScreenStateEvents>();
    ListenToScreen();
    ui.Show(templateAlias, settings, screenStateEvents);
}

void SequencerState::OnExit() {
    screenHidden.End();
    exited.Raise();
}

void SequencerState::OnSuspend() {
    screenHidden.End();  // the next state may hide it, which isn't that state's end
    suspended.Raise();
}

void SequencerState::OnUnsuspend() {
    if (screenStateEvents) ListenToScreen();
    unsuspended.Raise();
}

void SequencerState::ListenToScreen() {
    screenHidden = screenStateEvents->OnHide().Subscribe({this, &SequencerState::CloseState});
}

void SequencerState::CloseState() { sequencer->CloseCurrentState(); }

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
