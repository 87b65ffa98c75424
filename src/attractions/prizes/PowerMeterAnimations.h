#pragma once
#include "engine/scene/SceneObject.h"

namespace Engine {
class Skeleton;
}

namespace Kit {

// Lamps that light up together.
struct PowerMeterLampsAnimationState {
    static void Describe(Engine::Describer<PowerMeterLampsAnimationState>& type);

    std::vector<std::string> lightBones;
    float enableDelay = 0;  // seconds after the hit has landed
};

// What one hit does to a strength machine.
struct PowerMeterAnimationState {
    static void Describe(Engine::Describer<PowerMeterAnimationState>& type);

    std::string hit, slot;  // animations: of the blow, and of the prize that it reaches
    std::string rewardBone;
    float delay = 1;  // seconds that the character takes to swing
    std::vector<PowerMeterLampsAnimationState> lamps;
    Engine::Ref<Engine::SceneObject> rewardReachEffect;
};

// What a strength machine's skeleton calls its tracks, animations and bones.
struct PowerMeterAnimations {
    static void Describe(Engine::Describer<PowerMeterAnimations>& type);

    // Where the reward of the state with this index is; the skeleton's origin when it has no such bone.
    Engine::Vector3 FindRewardElementWorldPosition(int index, const Engine::Skeleton& skeleton) const;

    int powerMeterAnimationIndex = 0;
    std::string idle;
    int fillAnimationIndex = 1;
    std::string fillProgress;       // shows the gauge after k hits at k seconds
    std::string fillProgressEvent;  // the moment in each hit's animation when the gauge begins to fill
    int slotsAnimationIndex = 2;
    std::vector<PowerMeterAnimationState> states;  // one for each hit
    Engine::Ref<Engine::SceneObject> lampLightEffectTemplate, lampExplodeEffectTemplate;
};

}  // namespace Kit
