#pragma once
#include "ads/formats/AdvertisingController.h"

namespace Ads {

// Why the latest load of each format failed; empty after one that succeeded.
using AdRequestErrors = std::map<AdModule, std::string>;

// What interstitials and videos have in common: the first service with a loaded ad shows it, and every try is reported.
template <class T>
class FullScreenController : public AdvertisingController<T> {
public:
    using ServiceInfo = AdvertisingServiceInfo<T>;

    // Reports nothing without a service.
    void SendAdAvailabilityCheck(Text placement, bool isAvailable, const ServiceInfo* serviceInfo, Text errorText);

protected:
    explicit FullScreenController(const AdRequestErrors& lastErrors) : lastErrors(lastErrors) {}

    // The service is the first that has an ad, or else the last of all.
    bool IsAvailable(const ServiceInfo*& serviceInfo) const;
    void Show(const std::string& placement, ResultCallback callback);

private:
    virtual bool IsLoaded(const T& module) const = 0;
    virtual void Present(T& module, const std::string& placement) = 0;

    const AdRequestErrors& lastErrors;  // the manager's
};

extern template class FullScreenController<InterstitialModuleImplementor>;
extern template class FullScreenController<RewardedVideoModuleImplementor>;

class InterstitialController final : public FullScreenController<InterstitialModuleImplementor> {
public:
    explicit InterstitialController(const AdRequestErrors& lastErrors) : FullScreenController(lastErrors) {}

    bool IsInterstitialAvailable(const ServiceInfo*& serviceInfo) const { return IsAvailable(serviceInfo); }
    void ShowInterstitial(Text placement, ResultCallback callback) { Show(placement, std::move(callback)); }
    // Only the player can close one: the callback hears Error, an error is raised, and the ad stays.
    void HideInterstitial(const ResultCallback& callback);

private:
    bool IsLoaded(const InterstitialModuleImplementor& module) const override {
        return module.IsInterstitialAvailable();
    }
    void Present(InterstitialModuleImplementor& module, Text placement) override { module.ShowInterstitial(placement); }
};

class RewardedVideoController final : public FullScreenController<RewardedVideoModuleImplementor> {
public:
    explicit RewardedVideoController(const AdRequestErrors& lastErrors) : FullScreenController(lastErrors) {}

    bool IsRewardedVideoAvailable(const ServiceInfo*& serviceInfo) const { return IsAvailable(serviceInfo); }
    void ShowVideo(Text placement, ResultCallback callback) { Show(placement, std::move(callback)); }
    void HideRewardedVideo(const ResultCallback& callback);  // fails as it does for interstitials

private:
    bool IsLoaded(const RewardedVideoModuleImplementor& module) const override { return module.IsVideoAvailable(); }
    void Present(RewardedVideoModuleImplementor& module, Text placement) override { module.ShowVideo(placement); }
};

}  // namespace Ads
