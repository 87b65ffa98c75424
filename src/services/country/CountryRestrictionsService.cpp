#include "services/country/CountryRestrictionsService.h"

#include "services/country/CommonCountryRestriction.h"

namespace Tambrel {

CountryRestrictionsService::CountryRestrictionsService() {
    countryToRestriction[CountryType::None] = std::make_unique<CommonCountryRestriction>();
    countryToRestriction[CountryType::Common] = std::make_unique<CommonCountryRestriction>();
}

std::shared_ptr<Analytics::AbTestServiceSettings> CountryRestrictionsService::CreateAbTestServiceSettings(
    const std::string& projectName, std::shared_ptr<ICustomAbTestData> abTestData) {
    return Restriction().CreateAbTestServiceSettings(projectName, std::move(abTestData));
}

std::shared_ptr<Ads::AdvertisingManagerSettings> CountryRestrictionsService::CreateAdvertisingManagerSettings() {
    return Restriction().CreateAdvertisingManagerSettings();
}

void CountryRestrictionsService::ApplyInGameVideoRestrictions(Engine::SceneObject& object, bool canShow) {
    Restriction().ApplyInGameVideoRestrictions(object, canShow);
}

}  // namespace Tambrel
