#pragma once
#include "kit/widgets/ScreenAnimationsBase.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace Kit::Builder {

// The show and hide clips of the panel below.
class ScreenAnimations final : public ScreenAnimationsBase<ScreenAnimations> {
public:
    static void Describe(Engine::Describer<ScreenAnimations>& type) { type.Base<ScreenAnimationsBase>(); }

    std::vector<std::string> GetTriggers() const { return TriggerNames(); }  // the animator's; none without one
};

// The kit's; the game's own is in ui/screens/funfair/.
// Names the trophy that has just come to its stand. Whoever made it hides and destroys it.
class NewTrophyUnlockPanel final : public Engine::Component {
public:
    static void Describe(Engine::Describer<NewTrophyUnlockPanel>& type);

    static NewTrophyUnlockPanel* Create(const std::string& trophyType);  // on the builder's screen; null without that
    void Show() { screenAnimations->Show(); }
    void Hide(Engine::Delegate<NewTrophyUnlockPanel&> callback);

    Engine::Event<NewTrophyUnlockPanel&> Continue;

private:
    void Initialize(const std::string& trophyType);
    void OnWake() override { screenAnimations = Get<ScreenAnimations>(); }
    void OnEnable() override;
    void Animator_OnItemShow_Internal() {}  // show clips have this event for other panels

    // Set in the template
    std::string headerLabelPrefix, headerLabelPostfix = " TROPHY";  // around the title of a first one
    std::string headerLabelUpgrade = "TROPHY UPGRADE";
    Engine::Ref<Engine::Label> headerLabel;
    Engine::Ref<Engine::Button> continueButton;

    Engine::Ref<ScreenAnimations> screenAnimations;
};

}  // namespace Kit::Builder
