#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

#include <vector>

namespace Engine {
class Animator;
class Button;
class Label;
class ParticleSystem;
}  // namespace Engine

namespace Tambrel {

class BackgroundButton;
class IRewardItem;
class ISoundsService;

// The game's own; the kit's is in kit_templates/results/.
// Presents won tickets above the whole screen, until the player taps. The caller gives them: the button only closes.
class RewardTicketsPanel final : public Engine::Component {
public:
    static void Describe(Engine::Describer<RewardTicketsPanel>& type);

    // Neither seen nor touched until it is shown. Whoever never shows it destroys it.
    static RewardTicketsPanel& Create(const IRewardItem& item);

    void Initialize(const IRewardItem& item);
    void Show();
    void Hide();

    Engine::Event<> PrepareClose;  // it destroys itself next

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override { getClick.End(); }

    void OnItemShow();  // by the clip
    void ButtonGet_OnClick();

    // Set in the template
    Engine::Ref<Engine::Label> rewardAmountText;
    Engine::Ref<Engine::Button> buttonGet;
    Engine::Ref<BackgroundButton> backgroundButton;
    std::vector<Engine::Ref<Engine::ParticleSystem>> particles;
    Engine::Ref<Engine::Animator> panelAnimator;

    ISoundsService* sounds = nullptr;
    Engine::Subscription getClick;
};

}  // namespace Tambrel
