#pragma once
#include "services/country/ICountryRestrictionsService.h"

#include <map>

namespace Tambrel {

// So far the same rules hold in every country.
class CountryRestrictionsService final : public ICountryRestrictionsService {
public:
    enum class CountryType { None = 0, Common = 1 };

    CountryRestrictionsService();

    std::shared_ptr<Analytics::AbTestServiceSettings> CreateAbTestServiceSettings(
        const std::string& projectName, std::shared_ptr<ICustomAbTestData> abTestData) override;
    std::shared_ptr<Ads::AdvertisingManagerSettings> CreateAdvertisingManagerSettings() override;
    void ApplyInGameVideoRestrictions(Engine::SceneObject& object, bool canShow) override;

private:
    ICountryRestriction& Restriction() const { return *countryToRestriction.at(country); }

    std::map<CountryType, std::unique_ptr<ICountryRestriction>> countryToRestriction;
    CountryType country = CountryType::Common;
};

}  // namespace Tambrel
