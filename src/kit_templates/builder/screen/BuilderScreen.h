#pragma once
#include "kit/items/UiScreen.h"

namespace Engine {
class Button;
}

namespace Kit::Builder {

class BuilderUnlockPanel;
class NewTrophyUnlockPanel;

// The screen over the park. It shows the button or the panel that the builder service asks for.
class BuilderScreen final : public UiScreen {
public:
    static void Describe(Engine::Describer<BuilderScreen>& type);

    const Builder::NewTrophyUnlockPanel& NewTrophyUnlockPanel() const { return *newTrophyUnlockPanel; }  // to copy

private:
    // In place of the base's.
    void OnWake() override { HideControls(); }
    void OnEnable() override;
    void OnDestroy() override { panelFinished.End(); }

    void HideControls();
    void OfferContinue();
    void OfferClose();
    void OfferItem(const std::string& itemId);

    // Set in the template
    Engine::Ref<Engine::CanvasGroup> continueButtonCanvasGroup;
    Engine::Ref<Engine::Button> continueButton, closeButton;
    Engine::Ref<BuilderUnlockPanel> unlockPanel;
    Engine::Ref<Builder::NewTrophyUnlockPanel> newTrophyUnlockPanel;

    Engine::Subscription panelFinished;
};

}  // namespace Kit::Builder
