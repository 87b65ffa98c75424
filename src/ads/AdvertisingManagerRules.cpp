/*
 * Registers named rules, which are small conditions, and the placements that list them by name. A
 * placement can also name a parent, and the interstitial ones build on each other this way. The
 * rules read the A/B objects, the player's level and the manager's counters when they are asked,
 * not when they are registered. Placements that hang on one switch stand in two tables, and both
 * methods walk these, so that a rule and its placement come together.
 */
#include "ads/AdvertisingManager.h"
#include "ads/placements/AdAvailability.h"

#include <climits>

// The rules and placements that every game has.
namespace Ads {

namespace {

namespace Rule = AdAvailabilityParameterType;

// An interstitial placement that one A/B value switches on.
template <class Data>
struct SwitchedPlacement {
    const char* name;
    const char* rule;
    // A pointer to the member and not its value, so that the rule can read the switch anew each
    // time.
    bool Data::*isOn;
    // Used by the table entries that leave the parent out.
    const char* parent = AdPlacementType::DefaultPlacement;
};

using ScreenSwitches = IInterstitialForPlacementsAbTestData;
// The nine chests name the parent without limits, so their own rules hold neither the minimum
// level nor the delay.
constexpr SwitchedPlacement<ScreenSwitches> screenPlacements[] = {
    {AdPlacementType::NineChests, Rule::NineChestInterstitialAvailable, &ScreenSwitches::isNeedShow9ChestInterstitial,
     AdPlacementType::DefaultPlacementWithoutTimeAndMinLevelLimit},
    {AdPlacementType::GalleryOpen, Rule::GalleryOpenInterstitialAvailable,
     &ScreenSwitches::isNeedShowGalleryOpenInterstitials},
    {AdPlacementType::GalleryClose, Rule::GalleryCloseInterstitialAvailable,
     &ScreenSwitches::isNeedShowGalleryCloseInterstitials},
    {AdPlacementType::SettingsOpen, Rule::SettingsOpenInterstitialAvailable,
     &ScreenSwitches::isNeedShowSettingsOpenInterstitials},
    {AdPlacementType::SettingsClose, Rule::SettingsCloseInterstitialAvailable,
     &ScreenSwitches::isNeedShowSettingsCloseInterstitials},
};

using StateSwitches = IInterstitialForGameStateAbTestData;
constexpr SwitchedPlacement<StateSwitches> statePlacements[] = {
    {AdPlacementType::Background, Rule::AfterBackgroundInterstitialAvailable,
     &StateSwitches::isNeedShowInterstitialAfterBackground},
    {AdPlacementType::InGameRestart, Rule::InGameRestartInterstitialAvailable,
     &StateSwitches::isNeedShowInGameRestartInterstitial},
    {AdPlacementType::BeforeResult, Rule::BeforeResultInterstitialAvailable,
     &StateSwitches::isNeedShowInterstitialBeforeResult},
    {AdPlacementType::AfterResult, Rule::AfterResultInterstitialAvailable,
     &StateSwitches::isNeedShowInterstitialAfterResult},
    {AdPlacementType::NextLevelSegment, Rule::InterstitialBetweenLevelSegmentsAvailable,
     &StateSwitches::isNeedShowInterstitialAfterSegment},
};

}  // namespace

// Tells whether the next interstitial, number interstitialTimesShown + 1, belongs to
// cross-promotion. With a first number of 3 and an offset of 2 it is the turn of numbers 3, 5, 7
// and so on: after 2 shown, sinceFirst is 0; after 3 it is 1, which is refused; after 4 it is 2.
bool AdvertisingManager::IsCrossPromoTurn() const {
    const auto& data = CrossPromoAdvertisingAbTestData();
    // Counted in 64 bits, so that neither the addition nor the subtraction can overflow an int.
    const int64_t sinceFirst = int64_t{interstitialTimesShown} + 1 - data.xPromoFirstInterstitialShowNumber;
    // An offset of 0 means a single turn, and has to be caught before the remainder, which would
    // divide by zero.
    if (data.xPromoIntersititalPresentationOffset == 0) return sinceFirst == 0;
    // The first test is needed because a negative number can leave no remainder either: -2 % 2 is
    // 0.
    return sinceFirst >= 0 && sinceFirst % data.xPromoIntersititalPresentationOffset == 0;
}

void AdvertisingManager::FillPreDefinedAvailabilityParameters() {
    BaseAdvertisingManager::FillPreDefinedAvailabilityParameters();
    // None of the rules added here depends on the placement's name, so the wrapper drops it.
    const auto add = [this](AdModule module, const char* name, std::function<bool()> isMet, int priority = 0) {
        availabilityParametersLib.Add({module, name, [isMet](Text) { return isMet(); }, priority});
    };
    // The level must be greater than the minimum: with 5, ads begin at level 6. Even a minimum of
    // 0 refuses the -1 that stands for missing statistics.
    const auto isBeyond = [this](int level) { return level < AdvertisingNecessaryInfo().CurrentPlayerLevel(); };
    constexpr AdModule interstitial = AdModule::Interstitial;

    for (const AdModule module : {AdModule::RewardedVideo, AdModule::Banner, interstitial}) {
        add(module, Rule::PersonalDataNotDeleted,
            [this] { return !AdvertisingNecessaryInfo().IsPersonalDataDeleted(); });
    }
    add(AdModule::Banner, Rule::MinLevelForBannerShowing,
        [this, isBeyond] { return isBeyond(InGameAdvertisingAbTestData().minLevelForBannerShowing); });
    add(interstitial, Rule::MinLevelForInterstitialShowing,
        [this, isBeyond] { return isBeyond(InGameAdvertisingAbTestData().minLevelForInterstitialShowing); });
    add(interstitial, Rule::DelayBetweenInterstitials, [this] { return IsInterstitialDelayEnded(); });
    add(interstitial, Rule::InactivityInterstitialAvailable,
        [this] { return InGameAdvertisingAbTestData().isNeedShowInactivityInterstitial; });
    add(interstitial, Rule::DelayBetweenInactivityInterstitials,
        [this] { return InactivityTime() >= InGameAdvertisingAbTestData().delayBetweenInactivityInterstitials; });

    // The first two prepare and guard what the others read.
    const auto beginNewDay = [this] {
        crossPromoController.UpdateInterstitialDailyData();
        return true;
    };
    const auto hasData = [this] { return crossPromoAdvertisingAbTestData != nullptr; };
    // The priorities near INT_MIN set these two apart from the rest, which have 0. The turn and
    // the limit throw when there is no cross-promotion data, so the check for it has to come
    // before them.
    add(interstitial, Rule::UpdateCrossPromoDailyData, beginNewDay, INT_MIN + 1);
    add(interstitial, Rule::CrossPromoAbTestDataExist, hasData, INT_MIN + 2);
    add(interstitial, Rule::CrossPromoPresentationOffset, [this] { return IsCrossPromoTurn(); });
    // With a limit of 3, counts 0 to 2 pass and 3 is refused.
    add(interstitial, Rule::CrossPromoDailyLimit, [this] {
        return crossPromoController.CountInterstitialShownPerDay() <
               CrossPromoAdvertisingAbTestData().xPromoInterstitialMaxPerDay;
    });

    // The rules keep the plain pointer, so the object must live as long as they do; the manager's
    // shared pointer sees to that while it isn't replaced. Without an object no rules are added.
    const auto addSwitches = [&](const auto* switches, const auto& placements) {
        if (!switches) return;
        for (const auto& placement : placements) {
            add(interstitial, placement.rule, [switches, isOn = placement.isOn] { return switches->*isOn; });
        }
    };
    addSwitches(InterstitialForPlacementsAbTestData(), screenPlacements);
    addSwitches(InterstitialForGameStateAbTestData(), statePlacements);
}

void AdvertisingManager::FillPreDefinedPlacements() {
    using namespace AdPlacementType;
    BaseAdvertisingManager::FillPreDefinedPlacements();
    const auto add = [this](AdModule module, const char* name, const char* parent,
                            std::initializer_list<const char*> rules, AdPlacementSpec::Checker checker = {}) {
        AddPlacement({module, name, parent, {rules.begin(), rules.end()}, std::move(checker)});
    };
    constexpr AdModule interstitial = AdModule::Interstitial;
    constexpr const char* noParent = "";

    add(AdModule::Banner, DefaultPlacement, noParent,
        {Rule::PersonalDataNotDeleted, Rule::MinLevelForBannerShowing, Rule::Default});
    add(AdModule::RewardedVideo, DefaultPlacement, noParent, {Rule::PersonalDataNotDeleted, Rule::Default});

    add(interstitial, DefaultCrossPromoPlacement, noParent,
        {Rule::CrossPromoAbTestDataExist, Rule::UpdateCrossPromoDailyData, Rule::CrossPromoPresentationOffset,
         Rule::CrossPromoDailyLimit, Rule::DefaultCrossPromoAvailability});
    // Either source is enough: a cross-promotion interstitial can fill the place while the ad
    // services have none ready.
    add(interstitial, DefaultPlacementWithoutTimeAndMinLevelLimit, noParent, {Rule::PersonalDataNotDeleted},
        [this](Text) { return IsCrossPromoAvailable() || IsInterstitialAvailable(); });
    // Adds the two limits that its parent is named for lacking. Placements that name this one as
    // their parent build on both.
    add(interstitial, DefaultPlacement, DefaultPlacementWithoutTimeAndMinLevelLimit,
        {Rule::DelayBetweenInterstitials, Rule::MinLevelForInterstitialShowing});

    const auto addSwitched = [&](const auto& placements) {
        for (const auto& placement : placements) add(interstitial, placement.name, placement.parent, {placement.rule});
    };
    // The same condition as for the rules above, so no placement names a switch rule that was
    // never added. The members are tested directly, as the getters would log their warning a
    // second time.
    if (interstitialForPlacementsAbTestData) addSwitched(screenPlacements);
    if (interstitialForGameStateAbTestData) addSwitched(statePlacements);
    // Registered in every game, unlike the switched ones: its switch is in the general values, and
    // its first rule reads it.
    add(interstitial, Inactivity, DefaultPlacement,
        {Rule::InactivityInterstitialAvailable, Rule::DelayBetweenInactivityInterstitials});
}

}  // namespace Ads
