/*
 * Turns down every request for an ad, so screens can follow the same path in a game without
 * advertising. The requests all end in Refuse, which reports NotAvailable before the call returns.
 * Nothing is kept between calls.
 */
#pragma once
#include "kit/ads/IUiAdsController.h"

namespace Kit {

// For a game without ads: none is ever available.
class FakeUiAdsController final : public IUiAdsController {
public:
    static void Describe(Engine::Describer<FakeUiAdsController>& type) { type.Base<IUiAdsController>(); }

    // The callback runs inside this call, so a caller must have its own state ready before asking.
    void TryShowGalleryScreenShowInterstitial(OnResult onResult = {}) override { Refuse(onResult); }
    void TryShowGalleryScreenHideInterstitial(OnResult onResult = {}) override { Refuse(onResult); }
    void TryShowSettingsScreenShowInterstitial(OnResult onResult = {}) override { Refuse(onResult); }
    void TryShowSettingsScreenHideInterstitial(OnResult onResult = {}) override { Refuse(onResult); }
    void TryShowInGameRestartInterstitial(OnResult onResult = {}) override { Refuse(onResult); }
    void TryShowResultFailInterstitial(OnResult onResult = {}) override { Refuse(onResult); }
    void TryShowResultWinInterstitial(OnResult onResult = {}) override { Refuse(onResult); }
    void TryShowNineChestInterstitial(OnResult onResult = {}) override { Refuse(onResult); }
    // The callback comes here too, so its arrival alone doesn't mean that a reward was earned; the
    // result has to be looked at.
    void TryShowResultRewardVideo(OnResult onResult = {}) override { Refuse(onResult); }
    // No ad is ever pending, so time has nothing to advance.
    void CustomUpdate(float) override {}

private:
    // Requests without a callback pass an empty delegate, and it is called all the same.
    static void Refuse(const OnResult& onResult) { onResult(Tambrel::AdActionResultType::NotAvailable); }
};

}  // namespace Kit
