#pragma once
#include "analytics/firebase/AdRevenueAbTestData.h"
#include "engine/core/Event.h"

namespace Analytics {

// Adds up what this player's ads have earned since the installation, and tells when the total reaches a new threshold
// of the player's group of countries. Of several that one ad passes, only the highest is told.
class AdRevenueTracker {
public:
    using OnReached = Engine::Delegate<const std::string&, float>;  // the group and the threshold

    static constexpr const char* CountryGroupKey = "country_group";
    static constexpr const char* CountryCodeKey = "country_code";
    static constexpr const char* TotalAdRevenueKey = "total_ad_revenue";
    static constexpr const char* ReachedAdRevenueKey = "reached_ad_revenue";

    explicit AdRevenueTracker(const AdRevenueAbTestData* abTestData);  // without any there are no thresholds
    ~AdRevenueTracker();
    AdRevenueTracker(const AdRevenueTracker&) = delete;
    AdRevenueTracker& operator=(const AdRevenueTracker&) = delete;

    // US dollars. From any thread; the work is done on the main thread, in the next frame.
    void AddRevenue(float revenue, const std::string& countryCode, OnReached onReachedCallback);

    // The thresholds of the player's group, ascending. The first group that fits is the player's for good; while a
    // manifest lacks it there are none.
    std::vector<float> GetRevenueValues(const std::string& currentCountryCode);
    // The largest of the ascending values that isn't above the target.
    static std::optional<float> GetLowerBound(const std::vector<float>& values, float target);

private:
    void Add(float revenue, const std::string& countryCode, const OnReached& onReachedCallback);
    void ChooseCountryGroup(const std::string& currentCountryCode);

    std::optional<CountryGroupsByName> countriesGroups;
    std::string countryGroup;
    std::optional<std::vector<float>> revenueValues;  // taken once a run
    float totalRevenue, reachedRevenue;
};

}  // namespace Analytics
