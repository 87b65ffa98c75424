/*
 * Describes the fields of the country revenue tables to the engine, for the A/B test data and for
 * the asset alike.
 */
#include "analytics/firebase/AdRevenueAbTestData.h"

using namespace Engine;

namespace Analytics {

void CountryGroup::Describe(Describer<CountryGroup>& type) { ENGINE_FIELDS(CountryGroup, CountryCode, RevenueValue); }

void AdRevenueAbTestData::Describe(Describer<AdRevenueAbTestData>& type) {
    type.Base<Tambrel::IAbTestData>();
    // Named by hand because the private member is spelled differently from the field.
    type.Field("CountriesGroups", &AdRevenueAbTestData::countriesGroups);
}
ENGINE_REGISTER(AdRevenueAbTestData);

void CountriesGroupsSettings::Describe(Describer<CountriesGroupsSettings>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(CountriesGroupsSettings, CountriesGroups);
}
ENGINE_REGISTER(CountriesGroupsSettings);

}  // namespace Analytics
