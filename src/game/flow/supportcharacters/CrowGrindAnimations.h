#pragma once
#include "engine/scene/SceneObject.h"
#include "game/flow/grinding/Grinder.h"

namespace Tambrel {

// From where a crow comes to a place, where it flies off to, and how many seconds each takes.
struct CrowAnimationInfo {
    static void Describe(Engine::Describer<CrowAnimationInfo>& type);

    Engine::Ref<Engine::Transform> start, end;
    float startToLandTime = 1.251f;
    float jumpToFlyTime = 0.417f;
    float landToEndTime = 1.251f;
};

// All places are flown to in the same way.
using CrowGrindableAnimationsInfo = CrowAnimationInfo;
using CrowGrinderTopAnimationsInfo = CrowAnimationInfo;
using CrowGrinderBottomAnimationsInfo = CrowAnimationInfo;

struct CrowGrindAnimations {
    static void Describe(Engine::Describer<CrowGrindAnimations>& type);

    // Set in the template
    CrowGrindableAnimationsInfo grindableAnimations;
    CrowGrinderTopAnimationsInfo grinderTopAnimations;
    CrowGrinderBottomAnimationsInfo grinderBottomAnimations;

    // Of the toy that waits
    Engine::Ref<Engine::SceneObject> GrindablePositivePart, GrindableNegativePart, GrindableLimitPart;
    SupportCharacterGrinderAnchors GrinderAnchors;
};

}  // namespace Tambrel
