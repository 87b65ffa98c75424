#pragma once
#include "ui/framework/buttons/BaseRewardVideoButton.h"

namespace Tambrel {

// Offers something for watching a video. The screen gives the reward when the video ends with success:
//
//     adsButton->Initialize("gallery");
//     videoShown = adsButton->OnRewardedVideoButtonShow.Subscribe({this, &ShopScreen::TakeVideoResult});
//
// A screen that closes, or goes on to another offer, stops the request.
class CancellableRewardVideoButton final : public BaseRewardVideoButton {
public:
    static void Describe(Engine::Describer<CancellableRewardVideoButton>& type) { type.Base<BaseRewardVideoButton>(); }

    const std::string& Placement() const { return placement; }

    void StopRewardRequest() { isTimerStarted = false; }  // no video starts by itself any more
    void ResetButtonCondition() override;
    void SetEnabled(bool enable);  // whether taps count

    Engine::Event<CancellableRewardVideoButton&, AdActionResultType> OnRewardedVideoButtonShow;  // every result

private:
    void OnRewardedVideoShow(AdActionResultType result) override;
};

}  // namespace Tambrel
