#include "attractions/prizes/PowerMeterAnimations.h"

#include "engine/animation/Skeleton.h"

using namespace Engine;

namespace Kit {

void PowerMeterLampsAnimationState::Describe(Describer<PowerMeterLampsAnimationState>& type) {
    type.Field("lightBones", &PowerMeterLampsAnimationState::lightBones);
    type.Field("enableDelay", &PowerMeterLampsAnimationState::enableDelay);
}

void PowerMeterAnimationState::Describe(Describer<PowerMeterAnimationState>& type) {
    type.Field("hit", &PowerMeterAnimationState::hit);
    type.Field("slot", &PowerMeterAnimationState::slot);
    type.Field("rewardBone", &PowerMeterAnimationState::rewardBone);
    type.Field("delay", &PowerMeterAnimationState::delay);
    type.Field("lamps", &PowerMeterAnimationState::lamps);
    type.Field("rewardReachEffect", &PowerMeterAnimationState::rewardReachEffect);
}

void PowerMeterAnimations::Describe(Describer<PowerMeterAnimations>& type) {
    type.Field("powerMeterAnimationIndex", &PowerMeterAnimations::powerMeterAnimationIndex);
    type.Field("idle", &PowerMeterAnimations::idle);
    type.Field("fillAnimationIndex", &PowerMeterAnimations::fillAnimationIndex);
    type.Field("fillProgress", &PowerMeterAnimations::fillProgress);
    type.Field("fillProgressEvent", &PowerMeterAnimations::fillProgressEvent);
    type.Field("slotsAnimationIndex", &PowerMeterAnimations::slotsAnimationIndex);
    type.Field("states", &PowerMeterAnimations::states);
    type.Field("lampLightEffectTemplate", &PowerMeterAnimations::lampLightEffectTemplate);
    type.Field("lampExplodeEffectTemplate", &PowerMeterAnimations::lampExplodeEffectTemplate);
}

Vector3 PowerMeterAnimations::FindRewardElementWorldPosition(int index, const Skeleton& skeleton) const {
    const Transform* bone = skeleton.FindBone(states.at(static_cast<size_t>(index)).rewardBone);
    return bone ? skeleton.WorldPositionInPlane(*bone) : skeleton.Pose().Position();
}

}  // namespace Kit
