#pragma once
#include "framework/contracts/AbTests.h"
#include "framework/singletons/AssetSingleton.h"

namespace Analytics {

// Countries in which ads pay alike.
struct CountryGroup {
    static void Describe(Engine::Describer<CountryGroup>& type);

    std::vector<std::string> CountryCode;
    std::vector<float> RevenueValue;  // the totals that are worth an event, in US dollars and in any order
};

using CountryGroupsByName = Engine::Dictionary<std::string, CountryGroup>;

class AdRevenueAbTestData final : public Tambrel::IAbTestData {
public:
    static void Describe(Engine::Describer<AdRevenueAbTestData>& type);

    AdRevenueAbTestData() = default;
    explicit AdRevenueAbTestData(CountryGroupsByName groups) : countriesGroups(std::move(groups)) {}

    const CountryGroupsByName& CountriesGroups() const { return countriesGroups; }

private:
    CountryGroupsByName countriesGroups;
};

// The same table for a game that wants it in its content.
class CountriesGroupsSettings final : public Tambrel::AssetSingleton<CountriesGroupsSettings> {
public:
    static void Describe(Engine::Describer<CountriesGroupsSettings>& type);

    CountryGroupsByName CountriesGroups;
};

}  // namespace Analytics
