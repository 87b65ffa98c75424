/*
 * Gives the modules of each format a common shape: an interface with what a controller asks for,
 * and a base that joins it to the events and keeps an availability flag. A service's module
 * derives from the base, sets the flag and implements the showing; the controllers read the flag
 * to choose a service. Flag and events are independent, so the module has to keep them in step:
 * reporting a loaded ad does not make it available.
 */
#pragma once
#include "ads/formats/EventAdsImplementor.h"

// What an ad service derives its modules from, one for each format that it has. "Available" means that an ad is loaded.
namespace Ads {

class IBanner {
public:
    virtual ~IBanner() = default;
    virtual bool IsBannerAvailable() const = 0;
    virtual void ShowBanner(const std::string& placementName) = 0;
    virtual void HideBanner() = 0;
};

class IInterstitial {
public:
    virtual ~IInterstitial() = default;
    virtual bool IsInterstitialAvailable() const = 0;
    virtual void ShowInterstitial(const std::string& placementName) = 0;
};

class IRewardedVideo {
public:
    virtual ~IRewardedVideo() = default;
    virtual bool IsVideoAvailable() const = 0;
    virtual void ShowVideo(const std::string& placementName) = 0;
};

// Takes no placement, unlike the other formats, so the module never learns it from this call.
class ICrossPromo {
public:
    virtual ~ICrossPromo() = default;
    virtual bool IsInterstitialAvailable() const = 0;
    virtual void ShowInterstitial() = 0;
};

// For a module that needs a start of its own, which its service gives it.
class IAdsInitializer {
public:
    virtual ~IAdsInitializer() = default;
    virtual void Initialize() = 0;
};

class BannerModuleImplementor : public EventAdsImplementor, public IBanner {
public:
    using EventAdsImplementor::EventAdsImplementor;
    Tambrel::AdModule AdModule() const override { return Tambrel::AdModule::Banner; }
    bool IsBannerAvailable() const override { return isAvailable; }
    // An override has to call this one, since the flag is private and is all that
    // IsBannerAvailable reads.
    virtual void SetBannerAvailable(bool available) { isAvailable = available; }

private:
    // A new module is passed over until its flag is first set.
    bool isAvailable = false;
};

class InterstitialModuleImplementor : public EventAdsImplementor, public IInterstitial {
public:
    using EventAdsImplementor::EventAdsImplementor;
    Tambrel::AdModule AdModule() const override { return Tambrel::AdModule::Interstitial; }
    bool IsInterstitialAvailable() const override { return isAvailable; }
    // Showing an ad does not clear the flag here. The module has to do so once its ad is used up,
    // or the controller would choose it again.
    virtual void SetInterstitialAvailable(bool available) { isAvailable = available; }

private:
    bool isAvailable = false;
};

class RewardedVideoModuleImplementor : public EventAdsImplementor, public IRewardedVideo {
public:
    using EventAdsImplementor::EventAdsImplementor;
    Tambrel::AdModule AdModule() const override { return Tambrel::AdModule::RewardedVideo; }
    bool IsVideoAvailable() const override { return isAvailable; }
    virtual void SetVideoAvailable(bool available) { isAvailable = available; }

private:
    bool isAvailable = false;
};

// An interstitial for the maker's other games.
class CrossPromoModuleImplementor : public EventAdsImplementor, public ICrossPromo {
public:
    using EventAdsImplementor::EventAdsImplementor;
    // The same value as for an ordinary interstitial, so the format in an event does not tell the
    // two apart.
    Tambrel::AdModule AdModule() const override { return Tambrel::AdModule::Interstitial; }
    bool IsInterstitialAvailable() const override { return isAvailable; }
    virtual void SetInterstitialAvailable(bool available) { isAvailable = available; }

private:
    bool isAvailable = false;
};

}  // namespace Ads
