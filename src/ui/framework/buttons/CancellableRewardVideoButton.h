#pragma once
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"
#include "framework/contracts/Advertising.h"

namespace Engine {
class Button;
class Label;
class SceneObject;
}  // namespace Engine

namespace Tambrel {

class NoThanksButton;

// Offers something for watching a video. The screen gives the reward when the video ends with success:
//
//     adsButton->Initialize("gallery");
//     videoShown = adsButton->OnRewardedVideoButtonShow.Subscribe({this, &ShopScreen::TakeVideoResult});
//
// When no video is ready the button waits for one and counts down. It goes on waiting after that, until a video is
// there and starts by itself, or the screen stops the request.
class CancellableRewardVideoButton final : public Engine::Component {
public:
    static void Describe(Engine::Describer<CancellableRewardVideoButton>& type);

    void Initialize(std::string newPlacement);
    const std::string& Placement() const { return placement; }

    void PerformClick();
    void StopRewardRequest();  // no video starts by itself any more
    void ResetButtonCondition();
    void SetEnabled(bool enabled);  // whether taps count

    Engine::Event<CancellableRewardVideoButton&, AdActionResultType> OnRewardedVideoButtonShow;  // every result
    Engine::Event<> OnSkipButtonClick;                                                           // the player declines

private:
    void OnEnable() override;
    void OnDisable() override;
    void OnUpdate() override;

    void ShowVideo();
    void OnRewardedVideoShow(AdActionResultType result);
    void SkipButton_OnClick();
    void StartWaiting();
    void ShowCounter(int seconds);

    // Set in the template
    Engine::Ref<Engine::Button> rewardButton;
    Engine::Ref<Engine::SceneObject> videoImageComponent;         // shown while it can be tapped
    Engine::Ref<Engine::SceneObject> advertisingLoaderComponent;  // shown while it waits
    Engine::Ref<Engine::Label> counter;
    Engine::Ref<NoThanksButton> skipButton;  // may be missing

    static constexpr float waitingSeconds = 10;
    std::string placement;
    bool isWaiting = false;
    float remainingTime = waitingSeconds;
    int shownSeconds = 9;
    Engine::Subscriptions clicks;
};

}  // namespace Tambrel
