/*
 * Adds each ad's revenue to a total kept in the prefs and calls back when that total reaches
 * another threshold. AddRevenue hands the work to the main thread, where Add raises the total,
 * takes the thresholds of the player's country group and compares the highest one reached with the
 * last one told. The total and the last threshold are read back in the constructor, so what was
 * told in one run isn't told again in the next.
 */
#include "analytics/firebase/AdRevenueTracker.h"

#include "engine/core/Text.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/scheduling/Scheduler.h"
#include "framework/state/CustomPrefs.h"

#include <cmath>

using namespace Engine;
using namespace Tambrel;

namespace Analytics {

namespace {

// The tolerance is a millionth of the larger amount: 0.5 and 0.51 differ by 0.01, far above
// 0.0000005, so they aren't the same. The tiny second bound keeps the limit above zero, as
// otherwise 0 and 0 would fail the strict comparison.
bool IsSameRevenue(float a, float b) {
    return std::abs(a - b) <
           std::max(1e-6f * std::max(std::abs(a), std::abs(b)), 8 * std::numeric_limits<float>::denorm_min());
}

}  // namespace

AdRevenueTracker::AdRevenueTracker(const AdRevenueAbTestData* abTestData)
    : totalRevenue(CustomPrefs::GetFloat(TotalAdRevenueKey)),
      reachedRevenue(CustomPrefs::GetFloat(ReachedAdRevenueKey)) {
    // Without groups the total still grows and is saved, but GetRevenueValues gives an empty list.
    if (abTestData) countriesGroups = abTestData->CountriesGroups();
}

AdRevenueTracker::~AdRevenueTracker() {
    // Queued calls hold a bare pointer to this tracker, so they have to go before it does.
    if (auto* scheduler = Scheduler::InstanceIfExist()) scheduler->UnscheduleAllMethodForTarget(this);
}

void AdRevenueTracker::AddRevenue(float revenue, const std::string& countryCode, OnReached onReachedCallback) {
    // The lambda holds copies, because it runs after the caller's string may be gone.
    Scheduler::Instance().CallMethodFromMainThread(
        this, [this, revenue, countryCode, onReachedCallback] { Add(revenue, countryCode, onReachedCallback); });
}

void AdRevenueTracker::Add(float revenue, const std::string& countryCode, const OnReached& onReachedCallback) {
    // A single NaN or infinity would stay in the saved total for good.
    if (revenue <= 0 || !std::isfinite(revenue)) return;
    totalRevenue += revenue;
    CustomPrefs::SetFloat(TotalAdRevenueKey, totalRevenue);
    CustomDebug::Log("Ad Revenue Tracker: total revenue " + ToText(totalRevenue));

    if (!revenueValues) revenueValues = GetRevenueValues(countryCode);
    const std::optional<float> threshold = GetLowerBound(*revenueValues, totalRevenue);
    if (!threshold) {
        CustomDebug::Log("Ad Revenue Tracker: NO reached revenue out of " + std::to_string(revenueValues->size()) +
                         " values");
        return;
    }
    CustomDebug::Log("Ad Revenue Tracker: reached revenue " + ToText(*threshold));
    // With thresholds 0.1 and 0.5, a total going from 0.4 to 0.6 tells 0.5; at 0.7 the answer is
    // still 0.5 and the call ends here.
    if (IsSameRevenue(*threshold, reachedRevenue)) return;
    reachedRevenue = *threshold;
    CustomPrefs::SetFloat(ReachedAdRevenueKey, reachedRevenue);
    onReachedCallback(countryGroup, reachedRevenue);
}

std::vector<float> AdRevenueTracker::GetRevenueValues(const std::string& currentCountryCode) {
    if (!countriesGroups) return {};
    if (countryGroup.empty()) countryGroup = CustomPrefs::GetString(CountryGroupKey);
    if (countryGroup.empty()) ChooseCountryGroup(currentCountryCode);
    CountryGroup* group = countryGroup.empty() ? nullptr : countriesGroups->Find(countryGroup);
    if (!group) return {};
    // GetLowerBound searches by halves and needs ascending order.
    std::ranges::sort(group->RevenueValue);
    return group->RevenueValue;
}

void AdRevenueTracker::ChooseCountryGroup(const std::string& currentCountryCode) {
    // The first country code that isn't empty is kept, and later ones are ignored.
    if (CustomPrefs::GetString(CountryCodeKey).empty()) CustomPrefs::SetString(CountryCodeKey, currentCountryCode);
    const std::string countryCode = CustomPrefs::GetString(CountryCodeKey);
    const auto isOurs = [&](const std::string& code) { return EqualsIgnoringCase(code, countryCode); };
    for (const auto& [name, group] : *countriesGroups) {
        if (std::ranges::none_of(group.CountryCode, isOurs)) continue;
        countryGroup = name;
        return CustomPrefs::SetString(CountryGroupKey, name);
    }
}

std::optional<float> AdRevenueTracker::GetLowerBound(const std::vector<float>& values, float target) {
    // Finds the first value above the target and steps back by one. For 1, 5 and 10 a target of 5
    // gives 5, while 0.5 gives nothing, as does an empty list.
    const auto above = std::ranges::upper_bound(values, target);
    return above == values.begin() ? std::nullopt : std::optional(above[-1]);
}

}  // namespace Analytics
