#pragma once
#include "ads/crosspromo/views/InterstitialViewControllerBase.h"

namespace CrossPromo {

// An interstitial that counts down over its video until the first button comes.
class InterstitialViewController final : public InterstitialViewControllerBase {
public:
    static void Describe(Engine::Describer<InterstitialViewController>& type);

    void ShowAd(std::shared_ptr<InterstitialAdContent> content) override;

private:
    void OnEnable() override;
    void OnUpdate() override;
    void ShowPlayableAd() override;
    void ShowBanner() override;
    void ShowTimeLeft(float seconds);
    void SetTimeRemainVisible(bool isVisible);

    Engine::Ref<Engine::Image> timerImage;
    Engine::Ref<Engine::SceneObject> timeRemain;
    Engine::Ref<Engine::Label> durationText;
    bool timeRemainVisible = false;
};

}  // namespace CrossPromo
