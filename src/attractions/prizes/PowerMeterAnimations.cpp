#include "attractions/prizes/PowerMeterAnimations.h"

#include "engine/animation/Skeleton.h"

using namespace Engine;

namespace Kit {

void PowerMeterLampsAnimationState::Describe(Describer<PowerMeterLampsAnimationState>& type) {
    ENGINE_FIELDS(PowerMeterLampsAnimationState, lightBones, enableDelay);
}

void PowerMeterAnimationState::Describe(Describer<PowerMeterAnimationState>& type) {
    ENGINE_FIELDS(PowerMeterAnimationState, hit, slot, rewardBone, delay, lamps, rewardReachEffect);
}

void PowerMeterAnimations::Describe(Describer<PowerMeterAnimations>& type) {
    ENGINE_FIELDS(PowerMeterAnimations, powerMeterAnimationIndex, idle, fillAnimationIndex, fillProgress,
                  fillProgressEvent, slotsAnimationIndex, states, lampLightEffectTemplate, lampExplodeEffectTemplate);
}

Vector3 PowerMeterAnimations::FindRewardElementWorldPosition(int index, const Skeleton& skeleton) const {
    const Transform* bone = skeleton.FindBone(states.at(static_cast<size_t>(index)).rewardBone);
    return bone ? skeleton.WorldPositionInPlane(*bone) : skeleton.Pose().Position();
}

}  // namespace Kit
