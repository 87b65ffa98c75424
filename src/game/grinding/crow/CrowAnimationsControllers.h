#pragma once
#include "engine/animation/AnimatorCondition.h"
#include "game/grinding/crow/CrowGrindAnimations.h"
#include "game/grinding/crow/ISupportCharacterAnimationsController.h"

namespace Tambrel {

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
