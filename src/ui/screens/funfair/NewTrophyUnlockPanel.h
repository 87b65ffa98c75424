#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "services/rewards/ITrophiesService.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace Tambrel {

class ITrophiesService;
class ScreenAnimations;

// The game's own; the kit's is in kit_templates/builder/screen/.
// Names the trophy that has just come to its stand. Whoever made it hides and destroys it.
class NewTrophyUnlockPanel final : public Engine::Component {
public:
    static void Describe(Engine::Describer<NewTrophyUnlockPanel>& type);

    static NewTrophyUnlockPanel& Create(TrophyType type);  // among the screens, not shown yet
    void Initialize(TrophyType type);
    void Show();
    void Hide(Engine::Delegate<NewTrophyUnlockPanel&> onHidden = {});

    Engine::Event<NewTrophyUnlockPanel&> Continue;

private:
    void OnWake() override;
    void OnEnable() override;
    void Animator_OnItemShow_Internal() {}  // it shares its animations with the trophy's own screen

    // Set in the template
    Engine::Ref<Engine::Label> headerLabel;
    Engine::Ref<Engine::Button> continueButton;

    ITrophiesService* trophiesService = nullptr;
    Engine::Ref<ScreenAnimations> screenAnimations;
};

}  // namespace Tambrel
