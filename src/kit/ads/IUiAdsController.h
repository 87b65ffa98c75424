#pragma once
#include "framework/contracts/Advertising.h"

namespace Kit {

// The moments at which the kit's screens ask for an ad. The result comes when it has closed, or at once when none
// shows.
class IUiAdsController {
public:
    using OnResult = Engine::Delegate<Tambrel::AdActionResultType>;

    virtual ~IUiAdsController() = default;

    virtual void TryShowGalleryScreenShowInterstitial(OnResult onResult = {}) = 0;
    virtual void TryShowGalleryScreenHideInterstitial(OnResult onResult = {}) = 0;
    virtual void TryShowSettingsScreenShowInterstitial(OnResult onResult = {}) = 0;
    virtual void TryShowSettingsScreenHideInterstitial(OnResult onResult = {}) = 0;
    virtual void TryShowInGameRestartInterstitial(OnResult onResult = {}) = 0;
    virtual void TryShowResultFailInterstitial(OnResult onResult = {}) = 0;
    virtual void TryShowResultWinInterstitial(OnResult onResult = {}) = 0;
    virtual void TryShowNineChestInterstitial(OnResult onResult = {}) = 0;
    virtual void TryShowResultRewardVideo(OnResult onResult = {}) = 0;

    virtual void CustomUpdate(float deltaTime) = 0;
};

}  // namespace Kit
