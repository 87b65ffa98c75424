#pragma once
#include "kit_templates/flow/ISequencerState.h"

namespace Kit {

class IScreenStateEvents;

// Shows its screen or popup when it is entered, and closes when that hides. Other states override the four steps.
class SequencerState : public ISequencerState {
public:
    Engine::Event<>& OnEnterEvent() final { return entered; }
    Engine::Event<>& OnExitEvent() final { return exited; }
    Engine::Event<>& OnSuspendEvent() final { return suspended; }
    Engine::Event<>& OnUnsuspendEvent() final { return unsuspended; }

    int StateId() const final { return stateId; }
    const std::string& TemplateAlias() const final { return templateAlias; }
    void SetTemplateAlias(std::string alias) final { templateAlias = std::move(alias); }
    const std::string& StateAlias() const final { return stateAlias; }
    void SetStateAlias(std::string alias) final { stateAlias = std::move(alias); }
    bool IsExclusiveUI() const final { return isExclusiveUI; }
    void SetExclusiveUI(bool value) final { isExclusiveUI = value; }
    bool IsSuspended() const final { return isSuspended; }
    void SetSuspended(bool value) final { isSuspended = value; }
    StateSkipType StateSkip() const final { return stateSkip; }
    void SetStateSkip(StateSkipType skip) final { stateSkip = skip; }
    StateExitType CurrentExitType() const final { return currentExitType; }
    void SetCurrentExitType(StateExitType exitType) final { currentExitType = exitType; }
    ISequencer* Sequencer() const final { return sequencer; }
    void SetSequencer(ISequencer* owner) final { sequencer = owner; }
    const std::shared_ptr<TransitionList>& Transitions() const final { return transitions; }
    const std::shared_ptr<IScreenSettings>& Settings() const final { return settings; }
    void SetSettings(std::shared_ptr<IScreenSettings> screenSettings) final { settings = std::move(screenSettings); }

    void OnEnter() override;
    void OnExit() override;
    void OnSuspend() override;
    void OnUnsuspend() override;
    void CloseState() final;

    void Copy(const ISequencerState& state) final;
    ISequencerTransition& MakeTransition(ISequencerState& state) final;

private:
    void ListenToScreen();

    static inline int NextStateId = 0;

    Engine::Event<> entered, exited, suspended, unsuspended;
    std::shared_ptr<IScreenStateEvents> screenStateEvents;  // of the last entry
    Engine::Subscription screenHidden;
    std::shared_ptr<TransitionList> transitions = std::make_shared<TransitionList>();
    int stateId = NextStateId++;
    bool isExclusiveUI = true;
    bool isSuspended = false;
    StateSkipType stateSkip = StateSkipType::None;
    StateExitType currentExitType = StateExitType::Exit;
    std::string templateAlias, stateAlias;
    ISequencer* sequencer = nullptr;  // owns the state
    std::shared_ptr<IScreenSettings> settings;
};

}  // namespace Kit
