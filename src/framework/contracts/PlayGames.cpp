#include "framework/contracts/PlayGames.h"

#include "engine/json/JsonText.h"

using namespace Engine;

namespace Tambrel {

static DateTime FromUnixMilliseconds(int64_t milliseconds) {
    constexpr int64_t year1 = -62'135'596'800'000, year10000 = 253'402'300'800'000;
    return DateTime::FromUnixSeconds(0) + std::chrono::milliseconds(std::clamp(milliseconds, year1, year10000 - 1));
}

void NativeUserProfile::Describe(Describer<NativeUserProfile>& type) {
    using Self = NativeUserProfile;
    type.Field("id", &Self::id).Field("name", &Self::name).Field("displayName", &Self::displayName);
    type.Field("title", &Self::title);
    type.Field("iconImageUri", &Self::iconImageUri).Field("hiResImageUri", &Self::hiResImageUri);
}
std::string NativeUserProfile::ToString() const { return "NativeUserProfile " + ToJsonText(*this); }

void NativeAchievement::Describe(Describer<NativeAchievement>& type) {
    using Self = NativeAchievement;
    type.Field("id", &Self::id).Field("name", &Self::name).Field("description", &Self::description);
    type.Field("xpValue", &Self::xpValue).Field("state", &Self::state).Field("type", &Self::type);
    type.Field("lastUpdatedTimestamp", &Self::lastUpdatedTimestamp);
    type.Field("currentSteps", &Self::currentSteps).Field("totalSteps", &Self::totalSteps);
    type.Field("revealedImageUri", &Self::revealedImageUri).Field("unlockedImageUri", &Self::unlockedImageUri);
}
DateTime NativeAchievement::LastReportedDate() const { return FromUnixMilliseconds(lastUpdatedTimestamp); }
std::string NativeAchievement::ToString() const { return "NativeAchievement " + ToJsonText(*this); }

void NativeScore::Describe(Describer<NativeScore>& type) {
    type.Field("score", &NativeScore::score).Field("timestampMillis", &NativeScore::timestampMillis);
    type.Field("displayScore", &NativeScore::displayScore).Field("playerId", &NativeScore::playerId);
    type.Field("rank", &NativeScore::rank);
}
DateTime NativeScore::Date() const { return FromUnixMilliseconds(timestampMillis); }
std::string NativeScore::ToString() const { return "NativeScore " + ToJsonText(*this); }

}  // namespace Tambrel
