#pragma once
#include "services/country/ICountryRestrictionsService.h"

namespace Analytics {
class AdRevenueAbTestData;
}

namespace CrossPromo {
struct CrossPromoAbTestData;
}

namespace Tambrel {

class AdvertisingNecessaryInfoImpl;
class RewardedVideoAbTestData;
struct CustomAdvertisingAbTestData;
struct InAppUpdateAbTestData;
struct ModulesSamplingAbTestData;
struct RemoteAvailabilityAbTestData;

// The rules wherever no others are needed. It keeps the A/B data that it makes, so that the ads get the very objects
// that the manifest fills.
class CommonCountryRestriction final : public ICountryRestriction {
public:
    CommonCountryRestriction();

    std::shared_ptr<Analytics::AbTestServiceSettings> CreateAbTestServiceSettings(
        const std::string& projectName, std::shared_ptr<ICustomAbTestData> abTestData) override;
    std::shared_ptr<Ads::AdvertisingManagerSettings> CreateAdvertisingManagerSettings() override;
    void ApplyInGameVideoRestrictions(Engine::SceneObject& object, bool canShow) override;

private:
    std::shared_ptr<InAppUpdateAbTestData> inAppUpdaterAbTestData;
    std::shared_ptr<CustomAdvertisingAbTestData> advertisingAbTestData;
    std::shared_ptr<RewardedVideoAbTestData> rewardedVideoAbSettingsData;
    std::shared_ptr<CrossPromo::CrossPromoAbTestData> crossPromoAbTestData;
    std::shared_ptr<RemoteAvailabilityAbTestData> remoteAvailabilityAbTestData;
    std::shared_ptr<ModulesSamplingAbTestData> modulesSamplingAbTestData;
    std::shared_ptr<Analytics::AdRevenueAbTestData> adRevenueAbTestData;
    std::shared_ptr<AdvertisingNecessaryInfoImpl> advertisingNecessaryInfo;
};

}  // namespace Tambrel
