#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Transform.h"
#include "game/grinding/GrindableRoot.h"

namespace Tambrel {

class Grinder;
class IGameEventService;

// Makes the level's toys and tells when one is ground enough.
class GrindingController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<GrindingController>& type) { type.Base<Component>(); }

    const Tambrel::Grinder& Grinder() const { return *grinder; }

    // The toy that is being ground, or handled afterwards; null between two.
    GrindableRoot* ActiveGrindable() const { return activeGrindable.Get(); }
    void SetActiveGrindable(GrindableRoot& toy) { activeGrindable = &toy; }
    GrindableRoot& ReleaseActiveGrindable();  // hands it over to the caller; an error when there is none

    void CreateGrindable(GrindableType type);

    // The active toy of the level that a thing belongs to; null also outside of a level.
    static GrindableRoot* ActiveGrindableAround(const Engine::Component& thing);

    // Two of the reasons to end the grinding, for the active toy.
    bool IsAutoLaunchProgressAchieved() const;
    bool IsAutoAttackAngleLimitAchieved(float angle) const;
    void SendFinishGrindEvent();

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;

    void OnProgress(float total);
    void OnTouchEnded();
    void OnTilted(float degrees);

    IGameEventService* events = nullptr;
    Engine::Subscription progressChanged, touchEnded;  // while a toy is being ground
    Engine::Ref<Tambrel::Grinder> grinder;
    Engine::Ref<GrindableRoot> activeGrindable;

    static constexpr float notTilted = -1;
    float autoAttackAngle = notTilted;  // degrees that the toy has tilted by itself
};

}  // namespace Tambrel
