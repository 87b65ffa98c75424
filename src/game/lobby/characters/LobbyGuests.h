#pragma once
#include "engine/scene/Component.h"
#include "engine/tweens/Tween.h"

namespace Engine {
class Animator;
}

// The animals and the toy that come through the lobby. Each does its round again and again, as long as it exists.

namespace Tambrel {

// Flies in from the left, pecks, leaves to the right and flies back.
class CrowAnimationsController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<CrowAnimationsController>& type) { type.Base<Component>(); }

    void Initialize(Engine::Transform& start, Engine::Transform& sits, Engine::Transform& finish);
    void Fly();

private:
    Engine::Ref<Engine::Animator> animator;
    Engine::Ref<Engine::Transform> startFlyCrow, placeCrowSits, finishFlyCrow;
};

// The way of a crow over the counter. Times are seconds.
class CrowCounterAnimations {
public:
    static void Describe(Engine::Describer<CrowCounterAnimations>& type);

    Engine::Transform& Start() const { return *start; }
    float StartToLandTime() const { return startToLandTime; }
    Engine::Transform& Land() const { return *land; }
    float LandToLookAroundTime() const { return landToLookAroundTime; }
    Engine::Transform& LookAround() const { return *lookAround; }
    float LookAroundTime() const { return lookAroundTime; }
    float LookAroundToPeckTime() const { return lookAroundToPeckTime; }
    Engine::Transform& Peck() const { return *peck; }
    float PeckTime() const { return peckTime; }
    float PeckToEndTime() const { return peckToEndTime; }
    Engine::Transform& End() const { return *end; }

private:
    Engine::Ref<Engine::Transform> start, land, lookAround, peck, end;
    float startToLandTime = 1.251f, landToLookAroundTime = 0.834f, lookAroundTime = 1.334f;
    float lookAroundToPeckTime = 4.17f, peckTime = 4.17f, peckToEndTime = 1.251f;
};

// Lands on the counter, looks about, hops to the crumbs and pecks at them.
class CrowCounterAnimationsController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<CrowCounterAnimationsController>& type) { type.Base<Component>(); }

    void Initialize(const CrowCounterAnimations& way);
    void Appear();

private:
    CrowCounterAnimations animations;
    Engine::Ref<Engine::Animator> animator;
};

// Waddles to the middle, looks at the player, waddles on and all the way back.
class FatCatAnimationsController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<FatCatAnimationsController>& type) { type.Base<Component>(); }

    void Initialize(Engine::Transform& start, Engine::Transform& middle, Engine::Transform& finish);
    void Walk();

private:
    Engine::Ref<Engine::Animator> animator;
    Engine::Ref<Engine::Transform> startWalk, middleWalk, finishWalk;
};

// Bounces through the room, from each side in turn.
class BallAnimationsController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<BallAnimationsController>& type);

    void PlayJump(bool isLeft);

private:
    Engine::Ref<Engine::Animator> animator;  // set in the template
};

}  // namespace Tambrel
