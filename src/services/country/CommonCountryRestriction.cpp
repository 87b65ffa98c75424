#include "services/country/CommonCountryRestriction.h"

#include "ads/AdvertisingManagerSettings.h"
#include "ads/crosspromo/CrossPromoAbTestData.h"
#include "ads/crosspromo/CrossPromoAdvertisingServiceImplementor.h"
#include "ads/crosspromo/views/InGameVideoViewController.h"
#include "ads/dummy/EditorAdvertisingServiceImplementor.h"
#include "ads/mediation/MaxAdvertisingServiceImplementor.h"
#include "analytics/abtests/AbTestServiceSettings.h"
#include "analytics/firebase/AdRevenueAbTestData.h"
#include "device/launch/InAppUpdateChecker.h"
#include "framework/contracts/SamplingAbTestData.h"
#include "services/ServicesHub.h"
#include "services/abtests/AbTestData.h"
#include "services/ads/AdvertisingNecessaryInfoImpl.h"
#include "services/ads/CustomAdvertisingAbTestData.h"
#include "services/ads/RewardedVideoAbTestData.h"

namespace Tambrel {

namespace {

// No back end drops events unless a manifest says so.
std::shared_ptr<ModulesSamplingAbTestData> CreateSamplingOfNothing() {
    auto sampling = std::make_shared<ModulesSamplingAbTestData>();
    for (auto& [module, data] : sampling->SamplingTestDataPerModule) {
        data.SamplingDropPercent = 0;
        data.SamplingDropEvents.clear();
    }
    return sampling;
}

}  // namespace

CommonCountryRestriction::CommonCountryRestriction()
    : inAppUpdaterAbTestData(std::make_shared<InAppUpdateAbTestData>()) {}

std::shared_ptr<Analytics::AbTestServiceSettings> CommonCountryRestriction::CreateAbTestServiceSettings(
    const std::string& projectName, std::shared_ptr<ICustomAbTestData> abTestData) {
    advertisingAbTestData = std::make_shared<CustomAdvertisingAbTestData>();
    rewardedVideoAbSettingsData = std::make_shared<RewardedVideoAbTestData>();
    crossPromoAbTestData = std::make_shared<CrossPromo::CrossPromoAbTestData>();
    remoteAvailabilityAbTestData = std::make_shared<RemoteAvailabilityAbTestData>();
    modulesSamplingAbTestData = CreateSamplingOfNothing();
    adRevenueAbTestData = std::make_shared<Analytics::AdRevenueAbTestData>();

    auto settings = std::make_shared<Analytics::AbTestServiceSettings>();
    settings->ProjectName = projectName;
    settings->SetTestData({
        std::move(abTestData),
        advertisingAbTestData,
        rewardedVideoAbSettingsData,
        crossPromoAbTestData,
        remoteAvailabilityAbTestData,
        modulesSamplingAbTestData,
        inAppUpdaterAbTestData,
        adRevenueAbTestData,
    });
    return settings;
}

std::shared_ptr<Ads::AdvertisingManagerSettings> CommonCountryRestriction::CreateAdvertisingManagerSettings() {
    if (!advertisingAbTestData) throw Engine::InvalidOperation("The A/B settings must be created before the ads'.");
    advertisingNecessaryInfo =
        std::make_shared<AdvertisingNecessaryInfoImpl>(ServicesHub::Instance().PlayerDataService());

    auto settings = std::make_shared<Ads::AdvertisingManagerSettings>();
    settings->SetAdvertisingInfo(advertisingNecessaryInfo);
    settings->SetAdServices({
        std::make_shared<Ads::EditorAdvertisingServiceImplementor>(Ads::AdvertisingEditorSettings::Instance()),
        std::make_shared<Ads::MaxAdvertisingServiceImplementor>(),
        std::make_shared<CrossPromo::CrossPromoAdvertisingServiceImplementor>(advertisingNecessaryInfo,
                                                                              crossPromoAbTestData),
    });
    settings->SetAbTestData({advertisingAbTestData, rewardedVideoAbSettingsData, crossPromoAbTestData});
    return settings;
}

void CommonCountryRestriction::ApplyInGameVideoRestrictions(Engine::SceneObject& object, bool canShow) {
    for (auto* window : object.GetAllBelow<CrossPromo::InGameVideoViewController>()) window->Owner().SetActive(canShow);
}

}  // namespace Tambrel
