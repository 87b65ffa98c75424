#include "game/cameras/CombinedFollowSteps.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

float LocalCombinedFollowPassRatioStepBase::GetClampedPassRatio() const {
    return std::clamp(GetPassRatio(), 0.0f, 1.0f);
}

void LocalCombinedFollowDistanceStep::PrepareRun() {
    LocalCombinedFollowPassRatioStepBase::PrepareRun();
    previousTargetPosition = targetTransform->Position();
}

void LocalCombinedFollowDistanceStep::Update(float) {
    const Vector3 position = targetTransform->Position();
    distanceElapsed += glm::distance(std::exchange(previousTargetPosition, position), position);
}

}  // namespace Tambrel
