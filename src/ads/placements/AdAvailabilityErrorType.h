#pragma once

// Why an ad can't show although its placement allows it, as the reports say it.
namespace Ads::AdAvailabilityErrorType {

inline constexpr const char* NoAdAvailable = "NoAdAvailable";
inline constexpr const char* AdIsShowing = "AdIsShowing";
inline constexpr const char* NoAdServiceAvailable = "NoAdServiceAvailable";
inline constexpr const char* NoInternet = "NoInternet";
inline constexpr const char* BlockedBy = "BlockedBy_";  // stands before one of the others

}  // namespace Ads::AdAvailabilityErrorType
