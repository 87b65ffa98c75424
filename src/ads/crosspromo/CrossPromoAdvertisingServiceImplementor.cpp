#include "ads/crosspromo/CrossPromoAdvertisingServiceImplementor.h"

#include "ads/crosspromo/CrossPromoService.h"
#include "ads/crosspromo/CrossPromoSettings.h"
#include "engine/core/Log.h"

using namespace Engine;
using Tambrel::AdActionResultType;
using Tambrel::InitializationStatus;

namespace CrossPromo {

CrossPromoPluginModuleImplementor::CrossPromoPluginModuleImplementor(Tambrel::IAdvertisingService& service)
    : CrossPromoModuleImplementor(service) {
    CrossPromoService& promo = CrossPromoService::Instance();
    serviceEvents.Add(promo.AdStarted, {this, &CrossPromoPluginModuleImplementor::OnAdStarted});
    serviceEvents.Add(promo.AdClosed, {this, &CrossPromoPluginModuleImplementor::OnAdClosed});
    serviceEvents.Add(promo.AdAvailable, {this, &CrossPromoPluginModuleImplementor::OnAdAvailable});
}

bool CrossPromoPluginModuleImplementor::IsInterstitialAvailable() const {
    return CrossPromoService::Instance().IsAdAvailable(AdType::Interstitial);
}

void CrossPromoPluginModuleImplementor::SetInterstitialAvailable(bool) {
    throw NotImplemented("Only its source knows whether a cross-promotion is available.");
}

// The manager waits for an answer to every show, and shows nothing else until then.
void CrossPromoPluginModuleImplementor::ShowInterstitial() {
    const auto reportError = [this](const std::string& why) { Invoke_OnAdShow(AdActionResultType::Error, 0, why, ""); };
    try {
        CrossPromoService::Instance().ShowAd(AdType::Interstitial, [reportError](const AdImpressionResult& result) {
            if (result.Status != AdImpressionStatus::Ok) reportError(NameOf(result.Status));
        });
    } catch (const Error& error) {
        Log::Error(error.what());
        reportError(error.what());
    }
}

void CrossPromoPluginModuleImplementor::OnAdAvailable(AdType adType) {
    if (adType == AdType::Interstitial) Invoke_OnAdRespond(0, AdActionResultType::Success, "", "", "");
}

void CrossPromoPluginModuleImplementor::OnAdStarted(AdType adType) {
    if (adType == AdType::Interstitial) Invoke_OnAdShow(AdActionResultType::Success, 0, "", "");
}

void CrossPromoPluginModuleImplementor::OnAdClosed(AdType adType, const AdImpressionResult& result) {
    if (adType != AdType::Interstitial) return;
    const auto hide = [this](AdActionResultType how, const char* why) { Invoke_OnAdHide(how, why, "Cross-promo"); };
    switch (result.Status) {
        case AdImpressionStatus::NotAvailable: hide(AdActionResultType::NotAvailable, "Not Available"); break;
        case AdImpressionStatus::NotSupported: hide(AdActionResultType::Error, "Not Supported"); break;
        case AdImpressionStatus::Busy: hide(AdActionResultType::Error, "Busy"); break;
        case AdImpressionStatus::Ok: hide(AdActionResultType::Success, ""); break;
        case AdImpressionStatus::None: break;
    }
    if (result.IsClicked) Invoke_OnAdClick("");
}

CrossPromoAdvertisingServiceImplementor::CrossPromoAdvertisingServiceImplementor(GameData gameData,
                                                                                 AbTestData abTestData)
    : CrossPromoAdvertisingServiceImplementor(std::move(gameData), [abTestData] { return abTestData; }) {
    if (!abTestData) throw Error("Don't you use old constructor with new AB-tests?");
}

CrossPromoAdvertisingServiceImplementor::CrossPromoAdvertisingServiceImplementor(
    GameData gameData, std::function<AbTestData()> getAbTestData)
    : crossPromoGameData(std::move(gameData)),
      getCrossPromoAbTestData(std::move(getAbTestData)),
      module(std::make_unique<CrossPromoPluginModuleImplementor>(*this)) {}

void CrossPromoAdvertisingServiceImplementor::Initialize() { initialized.Raise(*this, Start()); }

InitializationStatus CrossPromoAdvertisingServiceImplementor::Start() {
    if (InternalSettings::Instance().Endpoint().empty()) return InitializationStatus::Skipped;
    try {
        CrossPromoService::Instance().Initialize(CrossPromoSettings::Instance(), crossPromoGameData,
                                                 getCrossPromoAbTestData());
        return InitializationStatus::Success;
    } catch (const Error& error) {
        Log::Error(std::string("Cross-promotion can't start: ") + error.what());
        return InitializationStatus::Failed;
    }
}

void CrossPromoAdvertisingServiceImplementor::ShowAd(AdType adType, const std::string& placement,
                                                     ImpressionCallback callback) {
    CrossPromoService::Instance().ShowAd(adType, placement, std::move(callback));
}

void CrossPromoAdvertisingServiceImplementor::ShowAd(AdType adType, ImpressionCallback callback) {
    CrossPromoService::Instance().ShowAd(adType, std::move(callback));
}

}  // namespace CrossPromo
