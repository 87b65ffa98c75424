/*
 * Creates the settings for the A/B test service and keeps hold of the parts that the tests can
 * fill. The kept members and the settings share the same objects, so values written through the
 * settings can be read here later. Advertising gets no settings, and screens are left as they are.
 */
#include "game/services/country/CommonCountryRestriction.h"

#include "analytics/abtests/AbTestServiceSettings.h"
#include "analytics/firebase/AdRevenueAbTestData.h"
#include "framework/contracts/SamplingAbTestData.h"
#include "game/services/abtests/ICustomAbTestData.h"

namespace Tambrel {

namespace {

// No back end drops events unless a manifest says so.
std::shared_ptr<ModulesSamplingAbTestData> CreateSamplingOfNothing() {
    auto sampling = std::make_shared<ModulesSamplingAbTestData>();
    // Changes the entries that a new object already has, by reference, and adds none.
    for (auto& [module, data] : sampling->SamplingTestDataPerModule) {
        data.SamplingDropPercent = 0;
        data.SamplingDropEvents.clear();
    }
    return sampling;
}

}  // namespace

std::shared_ptr<Analytics::AbTestServiceSettings> CommonCountryRestriction::CreateAbTestServiceSettings(
    const std::string& projectName, std::shared_ptr<ICustomAbTestData> abTestData) {
    // Each call makes new objects, so after a second call the members no longer belong to the
    // first settings.
    remoteAvailabilityAbTestData = std::make_shared<RemoteAvailabilityAbTestData>();
    modulesSamplingAbTestData = CreateSamplingOfNothing();
    adRevenueAbTestData = std::make_shared<Analytics::AdRevenueAbTestData>();

    auto settings = std::make_shared<Analytics::AbTestServiceSettings>();
    settings->ProjectName = projectName;
    settings->SetTestData({
        std::move(abTestData),
        remoteAvailabilityAbTestData,
        modulesSamplingAbTestData,
        adRevenueAbTestData,
    });
    return settings;
}

// There are no ads yet, and so no settings and no films.
std::shared_ptr<Ads::AdvertisingManagerSettings> CommonCountryRestriction::CreateAdvertisingManagerSettings() {
    return nullptr;
}

// Leaves the object untouched, whatever the flag says.
void CommonCountryRestriction::ApplyInGameVideoRestrictions(Engine::SceneObject&, bool) {}

}  // namespace Tambrel
