#pragma once
#include "engine/scene/Component.h"
#include "engine/tweens/Tween.h"
#include "framework/contracts/Advertising.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace Tambrel {

class BackgroundButton;
class CancellableRewardVideoButton;

// The steps of the result screen, in their order.
enum class ResultStateType { None, ShowTicketsReward, HideTicketsReward, ShowHammersProgress };

// The buttons below a result: more tickets, on to the fair, or simply on.
class ResultButtonsController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ResultButtonsController>& type);

    using Action = Engine::Delegate<>;
    using AdsState = RewardedVideoShowingAdsState;

    void SetCallbacks(Action onContinue, Action onExtraTicketsGot, Action onStarsGot, Action onFair);
    void SetTicketsRewardShowingAdsState(AdsState state) { ticketsRewardShowingAdsState = state; }
    void SetExtraTicketsReward(int tickets) { extraTicketsReward = tickets; }

    // Those of this step grow into view. From now on a tap beside the buttons counts as well.
    Engine::Tween Show(ResultStateType state);
    void Hide(bool animated);
    void SetButtonsEnabled(bool enabled);

    // Shows the one of the pair that the state asks for, or else the way on; a tap beside it is one on it.
    void RefreshButtons(AdsState state, Engine::Button& freeButton, CancellableRewardVideoButton& adsButton);
    void SetupBackgroundButton(AdsState state, Engine::Button& freeButton, CancellableRewardVideoButton& adsButton);
    void MakeContinueOnly();

private:
    void OnWake() override;
    void OnEnable() override;

    void ShowTicketsOffer();
    void ShowWayOn();
    void Choose(const Action& action);  // one answer to each offer, however many fingers tap
    void OnVideoShown(CancellableRewardVideoButton& button, AdActionResultType result);
    void OnSkip();

    // Set in the template
    Engine::Ref<CancellableRewardVideoButton> getTicketsAdsButton, getStarsAdsButton;
    Engine::Ref<Engine::Button> getTicketsFreeButton, getStarsFreeButton;
    std::vector<Engine::Ref<Engine::Label>> ticketsCounters;
    Engine::Ref<Engine::Button> continueButton, fairButton;
    Engine::Ref<BackgroundButton> backgroundButton;

    Action continueAction, extraTicketsGotAction, starsGotAction, fairAction;
    AdsState ticketsRewardShowingAdsState = AdsState::None;
    int extraTicketsReward = -1;
    bool canChoose = false;
};

}  // namespace Tambrel
