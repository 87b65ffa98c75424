#pragma once
#include "kit_templates/widgets/BaseRewardVideoButton.h"

namespace Kit {

// An offer that follows its placement's schedule: at this level the reward costs a video, is free, or isn't offered.
class RewardedVideoButton : public BaseRewardVideoButton {
public:
    static void Describe(Engine::Describer<RewardedVideoButton>& type);

    void Initialize(std::string buttonPlacement) override;  // an error without an advertising manager
    void SetInteractable(bool isOn) override;
    void ResetButtonCondition() override;

    // How the reward was asked for, what came of it, and the placement's reward value.
    Engine::Event<Tambrel::RewardedVideoShowingAdsState, Tambrel::AdActionResultType, float> OnRewardedVideoButtonShow;

protected:
    void OnEnable() override;
    void OnRewardedVideoShow(Tambrel::AdActionResultType result) override;
    virtual void FreeRewardButton_OnClick();

    bool IsOffered(Tambrel::RewardedVideoShowingAdsState how) const { return placementSettings.showAdsState == how; }
    void ShowOffer(bool withSecondary) const;

private:
    // Set in the template; each of the three objects may be left out
    Engine::Ref<Engine::Button> freeRewardButton;
    Engine::Ref<Engine::SceneObject> rewardButtonComponent, secondaryButtonComponent, freeRewardButtonComponent;

    Tambrel::RewardedVideoPlacementSettings placementSettings;
};

}  // namespace Kit
