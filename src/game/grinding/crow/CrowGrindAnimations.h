#pragma once
#include "engine/scene/SceneObject.h"
#include "game/grinding/Grinder.h"

namespace Tambrel {

// From where a crow comes to a place, where it flies off to, and how many seconds each takes.
class ICrowAnimationInfo {
public:
    virtual ~ICrowAnimationInfo() = default;

    virtual const Engine::Transform& Start() const = 0;
    virtual float StartToLandTime() const = 0;
    virtual float JumpToFlyTime() const = 0;
    virtual const Engine::Transform& End() const = 0;
    virtual float LandToEndTime() const = 0;
};

class CrowAnimationInfo final : public ICrowAnimationInfo {
public:
    static void Describe(Engine::Describer<CrowAnimationInfo>& type);

    const Engine::Transform& Start() const override { return *start; }
    float StartToLandTime() const override { return startToLandTime; }
    float JumpToFlyTime() const override { return jumpToFlyTime; }
    const Engine::Transform& End() const override { return *end; }
    float LandToEndTime() const override { return landToEndTime; }

private:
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
    Engine::Ref<Engine::SceneObject> GrindableNegativePart, GrindableLimitPart;
    SupportCharacterGrinderAnchors GrinderAnchors;
};

}  // namespace Tambrel
