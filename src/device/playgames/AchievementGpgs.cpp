/*
 * Works out how far an achievement has come from its native record, and reports that percentage
 * through the platform object.
 */
#include "device/playgames/AchievementGpgs.h"

#include "engine/core/Log.h"

using namespace Engine;

namespace Tambrel {

AchievementGpgs::AchievementGpgs(std::shared_ptr<ISocialGpgs> social)
    : AchievementGpgs(NativeAchievement{.state = AchievementState::Revealed}, std::move(social)) {}

AchievementGpgs::AchievementGpgs(NativeAchievement given, std::shared_ptr<ISocialGpgs> social)
    : native(std::move(given)), social(std::move(social)) {
    // With 5 of 20 steps this gives 100.0 * 5 / 20 = 25. Starting with 100.0 keeps integer
    // division out, and without a total the percentage stays 0.
    if (!IsIncremental()) percentCompleted = Completed() ? 100 : 0;
    else if (native.totalSteps > 0) percentCompleted = 100.0 * native.currentSteps / native.totalSteps;
}

void AchievementGpgs::ReportProgress(SocialCallback callback) {
    if (IsIncremental()) throw NotImplemented("The steps of an incremental achievement can't be reported.");
    if (social) return social->ReportProgress(native.id, percentCompleted, std::move(callback));
    Log::Error("Can't report progress for achievement!");
    callback(false);
}

}  // namespace Tambrel
