#pragma once
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"
#include "framework/contracts/Advertising.h"

namespace Engine {
class Button;
class Label;
}  // namespace Engine

namespace Tambrel {

class BackgroundButton;
class CancellableRewardVideoButton;

// The buttons below a result: more tickets, on to the fair, or simply on.
class ResultButtonsController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ResultButtonsController>& type);

    struct Callbacks {
        Engine::Delegate<> Continue, ExtraTicketsGot, Fair;
    };
    void SetCallbacks(Callbacks newCallbacks) { callbacks = std::move(newCallbacks); }

    // Both grow into view. From then on a tap beside the buttons counts as well.
    void ShowTicketsOffer(RewardedVideoShowingAdsState state, int extraTickets);
    void ShowWayOn();
    void Hide(bool animated);

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override { clicks.End(); }

    void Show(RewardedVideoShowingAdsState state);
    void SetButtonsEnabled(bool enabled);
    void Choose(const Engine::Delegate<>& callback);  // one answer to each offer, however many fingers tap
    void OnVideoShown(CancellableRewardVideoButton& button, AdActionResultType result);
    void OnSkip();

    // Set in the template
    Engine::Ref<CancellableRewardVideoButton> getTicketsAdsButton;
    Engine::Ref<Engine::Button> getTicketsFreeButton;
    std::vector<Engine::Ref<Engine::Label>> ticketsCounters;
    Engine::Ref<Engine::Button> continueButton, fairButton;
    Engine::Ref<BackgroundButton> backgroundButton;

    Callbacks callbacks;
    bool canChoose = false;
    Engine::Subscriptions clicks;
};

}  // namespace Tambrel
