#pragma once
#include "engine/animation/AnimatorCondition.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tween.h"
#include "game/grinding/Grinder.h"

#include <optional>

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

// Somebody who comes, stays for a while and leaves.
class ISupportCharacterAnimationsController {
public:
    virtual ~ISupportCharacterAnimationsController() = default;

    virtual Engine::SceneObject& SceneObject() const = 0;
    virtual std::optional<Engine::Sequence> Appear() = 0;  // none when there is no place for it
    virtual Engine::Sequence Disappear() = 0;              // its object goes at the end
};

// Flies a crow to one place and away again. Beside its animator.
class CrowAnimationsControllerBase : public Engine::Component, public ISupportCharacterAnimationsController {
public:
    static void Describe(Engine::Describer<CrowAnimationsControllerBase>& type) { type.Base<Component>(); }

    void Initialize(const CrowGrindAnimations& newAnimations) { animations = newAnimations; }
    Engine::SceneObject& SceneObject() const override { return Owner(); }
    Engine::Sequence Disappear() override { return FlyAway(); }
    Engine::Sequence FlyAway();

protected:
    // Where it sits, and what it does there.
    struct Perch {
        Engine::Vector3 position;
        Engine::Quaternion rotation;
        Engine::AnimatorName pastime;
        Engine::Ref<Engine::Transform> carrier;  // takes it along; may be none
    };

    const CrowGrindAnimations& Animations() const { return animations; }
    Engine::Sequence FlyTo(const Perch& perch, const ICrowAnimationInfo& way);
    std::optional<Engine::Sequence> FlyToAnchor(const Engine::Ref<Engine::Transform>& anchor,
                                                const ICrowAnimationInfo& way);

private:
    Engine::Sequence FlyTowards(const Engine::Vector3& point, float seconds);

    CrowGrindAnimations animations;
    const ICrowAnimationInfo* flight = nullptr;  // that of `animations` by which it came
    Engine::Ref<Engine::Transform> initialParent;
};

class CrowGrindableAnimationsController final : public CrowAnimationsControllerBase {
public:
    static void Describe(Engine::Describer<CrowGrindableAnimationsController>& type) {
        type.Base<CrowAnimationsControllerBase>();
    }

    std::optional<Engine::Sequence> Appear() override { return FlyToGrindable(); }
    std::optional<Engine::Sequence> FlyToGrindable();
    std::optional<Engine::Vector3> CalcLandPoint() const;
};

class CrowGrinderTopAnimationsController final : public CrowAnimationsControllerBase {
public:
    static void Describe(Engine::Describer<CrowGrinderTopAnimationsController>& type) {
        type.Base<CrowAnimationsControllerBase>();
    }

    std::optional<Engine::Sequence> Appear() override { return FlyToGrinderTop(); }
    std::optional<Engine::Sequence> FlyToGrinderTop();
};

class CrowGrinderBottomAnimationsController final : public CrowAnimationsControllerBase {
public:
    static void Describe(Engine::Describer<CrowGrinderBottomAnimationsController>& type) {
        type.Base<CrowAnimationsControllerBase>();
    }

    std::optional<Engine::Sequence> Appear() override { return FlyToGrinderBottom(); }
    std::optional<Engine::Sequence> FlyToGrinderBottom();
};

}  // namespace Tambrel
