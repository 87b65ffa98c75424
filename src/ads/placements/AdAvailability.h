#pragma once
#include "ads/AdTypes.h"

#include <map>

// Why an ad can't show although its placement allows it, as the reports say it.
namespace Ads::AdAvailabilityErrorType {

inline constexpr const char* NoAdAvailable = "NoAdAvailable";
inline constexpr const char* AdIsShowing = "AdIsShowing";
inline constexpr const char* NoAdServiceAvailable = "NoAdServiceAvailable";
inline constexpr const char* NoInternet = "NoInternet";
inline constexpr const char* BlockedBy = "BlockedBy_";  // stands before one of the others

}  // namespace Ads::AdAvailabilityErrorType

// The names of the rules that the advertising manager knows. Placements are put together from them.
namespace Ads::AdAvailabilityParameterType {

inline constexpr const char* Default = "Default";  // an ad is loaded, and nothing is in its way
inline constexpr const char* PersonalDataNotDeleted = "PersonalDataNotDeleted";
inline constexpr const char* DelayBetweenInterstitials = "DelayBetweenInterstitials";
inline constexpr const char* MinLevelForInterstitialShowing = "MinLevelForIntestitialShowing";
inline constexpr const char* MinLevelForBannerShowing = "MinLevelForBannerShowing";

inline constexpr const char* GalleryOpenInterstitialAvailable = "GalleryOpenInterstitialAvailable";
inline constexpr const char* GalleryCloseInterstitialAvailable = "GalleryCloseInterstitialAvailable";
inline constexpr const char* SettingsOpenInterstitialAvailable = "SettingsOpenInterstitialAvailable";
inline constexpr const char* SettingsCloseInterstitialAvailable = "SettingsCloseInterstitialAvailable";
inline constexpr const char* AfterBackgroundInterstitialAvailable = "AfterBackgroundInterstitialAvailable";
inline constexpr const char* BeforeResultInterstitialAvailable = "BeforeResultInterstitialAvailable";
inline constexpr const char* AfterResultInterstitialAvailable = "AfterResultInterstitialAvailable";
inline constexpr const char* InGameRestartInterstitialAvailable = "InGameRestartInterstitialAvailable";
inline constexpr const char* NineChestInterstitialAvailable = "NineChestInterstitialAvailable";
inline constexpr const char* InactivityInterstitialAvailable = "InactivityInterstitialAvailable";
inline constexpr const char* InterstitialBetweenLevelSegmentsAvailable = "InterstitialBetweenLevelSegmentsAvailable";
inline constexpr const char* DelayBetweenInactivityInterstitials = "DelayBetweenInactivityInterstitials";

inline constexpr const char* CrossPromoAbTestDataExist = "CrossPromoAbTestDataExist";
inline constexpr const char* UpdateCrossPromoDailyData = "UpdateCrossPromoDailyData";
inline constexpr const char* CrossPromoPresentationOffset = "CrossPromoPresentationOffset";
inline constexpr const char* CrossPromoDailyLimit = "CrossPromoDailyLimit";
inline constexpr const char* DefaultCrossPromoAvailability = "DefaultCrossPromoAvailability";

}  // namespace Ads::AdAvailabilityParameterType

namespace Ads {

// The rules that placements are made of, by format and name.
class AdAvailabilityParametersLib {
public:
    void Add(AdAvailabilityParameter parameter);  // replaces one of the same name
    void Add(const std::vector<AdAvailabilityParameter>& parameters);

    // An error when there is none.
    const AdAvailabilityParameter& GetAdAvailabilityParameter(AdModule module, const std::string& name) const;

private:
    std::map<std::pair<AdModule, std::string>, AdAvailabilityParameter> adParameters;
};

}  // namespace Ads
