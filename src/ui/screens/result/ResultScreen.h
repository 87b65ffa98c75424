#pragma once
#include "engine/core/Event.h"
#include "engine/tweens/Tween.h"
#include "framework/contracts/Advertising.h"
#include "ui/framework/ScreenBase.h"
#include "ui/screens/result/ResultButtonsController.h"

namespace Engine {
class Label;
class ParticleSystem;
}  // namespace Engine

namespace Tambrel {

class AutomaticMoneyCounter;
class HammersProgress;
class ResultButtonsController;
class StarsResultController;

// Closes every level: stars and tickets first, then the hammers for the fun fair, then on to what comes next.
class ResultScreen final : public ScreenBase {
public:
    static void Describe(Engine::Describer<ResultScreen>& type);

private:
    struct Offer {
        RewardedVideoShowingAdsState state = RewardedVideoShowingAdsState::None;
        int tickets = 0;
    };

    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnDestroy() override;

    void SetResultState(ResultStateType stateType);
    void ShowStarsAndTickets();
    void ShowHammersProgress();
    void LeaveAfterCounting();
    void Leave();

    void Buttons_OnContinue();
    void Buttons_OnExtraTicketsGot();
    void Buttons_OnFair();
    void ShowNextResultState();

    Offer GetExtraTicketsRewardInfo() const;
    Engine::Sequence ShowTicketsReward(int ticketsReward, int ticketsHave);
    Engine::Sequence HideReward(float duration);
    void Celebrate();

    // Set in the template
    Engine::Ref<Engine::ParticleSystem> confettiVfx;
    Engine::Ref<StarsResultController> starsResultController;
    Engine::Ref<AutomaticMoneyCounter> ticketsCounter;
    Engine::Ref<Engine::Transform> rewardIconRoot;  // from where the tickets fly
    Engine::Ref<Engine::Transform> rewardRoot;
    Engine::Ref<Engine::Label> rewardCounterText;
    Engine::Ref<HammersProgress> hammersProgress;
    Engine::Ref<ResultButtonsController> resultButtonsController;
    Engine::Ref<Engine::Label> titleLabel;
    std::vector<std::string> titles;  // one for each number of stars, from none on

    ResultStateType resultStateType = ResultStateType::None;
    bool isLeaving = false;  // a second tap must not skip what comes next
    Engine::Subscription moneyCounted;
};

}  // namespace Tambrel
