/*
 * Describes the plug-in's records field by field, so that they can be turned into JSON, and
 * converts their millisecond times into DateTime. ToString goes through the same description, so a
 * field added to it shows up in the text too.
 */
#include "framework/contracts/PlayGames.h"

#include "engine/json/JsonText.h"

using namespace Engine;

namespace Tambrel {

static DateTime FromUnixMilliseconds(int64_t milliseconds) {
    // The first milliseconds of the years 1 and 10000; the second bound is exclusive, hence the
    // minus one. Clamping keeps the sum within these years: 0 gives the start of 1970, while the
    // largest int64_t gives the last millisecond of 9999.
    constexpr int64_t year1 = -62'135'596'800'000, year10000 = 253'402'300'800'000;
    return DateTime::FromUnixSeconds(0) + std::chrono::milliseconds(std::clamp(milliseconds, year1, year10000 - 1));
}

void NativeUserProfile::Describe(Describer<NativeUserProfile>& type) {
    using Self = NativeUserProfile;
    ENGINE_FIELDS(Self, id, name, displayName, title, iconImageUri, hiResImageUri);
}
std::string NativeUserProfile::ToString() const { return "NativeUserProfile " + ToJsonText(*this); }

void NativeAchievement::Describe(Describer<NativeAchievement>& type) {
    using Self = NativeAchievement;
    ENGINE_FIELDS(Self, id, name, description, xpValue, state, type, lastUpdatedTimestamp, currentSteps, totalSteps,
                  revealedImageUri, unlockedImageUri);
}
DateTime NativeAchievement::LastReportedDate() const { return FromUnixMilliseconds(lastUpdatedTimestamp); }
std::string NativeAchievement::ToString() const { return "NativeAchievement " + ToJsonText(*this); }

void NativeScore::Describe(Describer<NativeScore>& type) {
    ENGINE_FIELDS(NativeScore, score, timestampMillis, displayScore, playerId, rank);
}
DateTime NativeScore::Date() const { return FromUnixMilliseconds(timestampMillis); }
std::string NativeScore::ToString() const { return "NativeScore " + ToJsonText(*this); }

}  // namespace Tambrel
