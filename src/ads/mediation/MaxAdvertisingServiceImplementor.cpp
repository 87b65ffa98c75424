/*
 * Builds the ad modules that the settings allow, starts their first loads and reports whether that
 * start worked. The constructor decides once which formats exist, and the rest of the class tests
 * those pointers instead of reading the enable flags again. Initialize must come after it: it
 * checks the settings and key, asks each module that exists to load, then raises the initialized
 * event. From there the modules run their own reloads and retries.
 */
#include "ads/mediation/MaxAdvertisingServiceImplementor.h"

#include "ads/mediation/MaxModuleImplementors.h"
#include "ads/mediation/XqMaxManager.h"
#include "ads/mediation/XqMaxSettings.h"
#include "engine/core/Log.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/services/Services.h"

using namespace Engine;

namespace Ads {

ENGINE_REGISTER(MaxAdvertisingServiceImplementor);

MaxAdvertisingServiceImplementor::MaxAdvertisingServiceImplementor() {
    if (!XqMaxSettings::DoesInstanceExist()) {
        Log::Error("[MaxAdvertisingServiceImplementor] Need XqMaxSettings to init Max");
        // Leaves all three modules null, which the other methods accept. Initialize finds the same
        // gap later and raises Failed, so listeners hear of it there.
        return;
    }
    const XqMaxSettings& settings = XqMaxSettings::Instance();
    if (settings.IsBannerEnabled && !settings.BannerId.empty()) {
        bannerModuleImplementor = std::make_unique<MaxBannerModuleImplementor>(*this);
    }
    if (settings.IsInterstitialEnabled && !settings.InterstitialId.empty()) {
        interstitialModuleImplementor = std::make_unique<MaxInterstitialModuleImplementor>(*this);
    }
    if (settings.IsRewardedEnabled && !settings.RewardedId.empty()) {
        rewardedAdModuleImplementor = std::make_unique<MaxRewardedAdModuleImplementor>(*this);
    }
}

// Defined here because the header only forward-declares the module types, and unique_ptr needs the
// complete type to delete one.
MaxAdvertisingServiceImplementor::~MaxAdvertisingServiceImplementor() = default;

std::vector<Tambrel::IEventAds*> MaxAdvertisingServiceImplementor::SupportedAdsModules() const {
    std::vector<Tambrel::IEventAds*> modules = {bannerModuleImplementor.get(), interstitialModuleImplementor.get(),
                                                rewardedAdModuleImplementor.get()};
    // get() gives null for a format that was left out, so callers receive only usable pointers.
    // With just banners enabled, three entries shrink to one. The service keeps ownership.
    std::erase(modules, nullptr);
    return modules;
}

void MaxAdvertisingServiceImplementor::SetUserConsent(bool isConsentAvailable) {
    Tambrel::CustomDebug::Log(std::string("[SetUserConsent] MaxAdvertisingServiceImplementor isConsentAvailable: ") +
                              (isConsentAvailable ? "True" : "False"));
    XqMaxManager::SetUserConsent(isConsentAvailable);
    Tambrel::Services::GetRequiredService<IMediationSdk>().SetHasUserConsent(isConsentAvailable);
}

void MaxAdvertisingServiceImplementor::Initialize() {
    Log::Info("[max.ads] initialize");
    // Both ways out of Initialize raise the event exactly once, so whoever waits for this service
    // gets an answer even when nothing can load.
    const auto fail = [this](const char* why) {
        Log::Error(std::string("[MaxAdvertisingServiceImplementor - Initialize] ") + why);
        initialized.Raise(*this, InitializationStatus::Failed);
    };
    if (!XqMaxSettings::DoesInstanceExist()) return fail("Need XqMaxSettings asset to init Max");
    if (XqMaxSettings::Instance().SdkKey.empty()) return fail("no SdkKey specified in XqMaxSettings");
    LoadAdsOnInitialization();
    // Success means that the loads were asked for, not that an ad has arrived. Each module reports
    // its own load results.
    initialized.Raise(*this, InitializationStatus::Success);
}

void MaxAdvertisingServiceImplementor::LoadAdsOnInitialization() {
    if (interstitialModuleImplementor) interstitialModuleImplementor->LoadInterstitial();
    if (rewardedAdModuleImplementor) rewardedAdModuleImplementor->LoadRewardedAd();
    if (bannerModuleImplementor) bannerModuleImplementor->LoadBanner();
}

}  // namespace Ads
