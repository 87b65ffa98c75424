#pragma once
#include "ads/crosspromo/views/InterstitialViewControllerBase.h"

namespace CrossPromo {

// An interstitial with the game's name and buttons to its store under a video that follows another creative.
class DefaultInterstitialViewController final : public InterstitialViewControllerBase {
public:
    static void Describe(Engine::Describer<DefaultInterstitialViewController>& type);

    void ShowAd(std::shared_ptr<InterstitialAdContent> content) override;

private:
    void OnEnable() override;
    void ShowVideo() override;
    void ShowBanner() override;
    void ShowPlayableAdRuntime() override;
    void SetStoreItemsActive(bool areActive);

    Engine::Ref<Engine::Button> openStoreButton, playButton;
    Engine::Ref<Engine::Label> appNameText, appNameTextShadow;
};

}  // namespace CrossPromo
