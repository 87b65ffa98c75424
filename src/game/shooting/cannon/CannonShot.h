#pragma once
#include "engine/physics/Physics.h"
#include "engine/scene/Need.h"
#include "engine/scene/SceneObject.h"
#include "game/grinding/GrindableRoot.h"
#include "game/shooting/cannon/ShotPhysics.h"

#include <optional>

namespace Tambrel {

class IGameEventService;
class IShootingService;
class LevelWall;
class TargetDef;

// Decides what a flying toy does to what it meets: it breaks one target after the other until its strength is used up,
// and ends at the first that withstands it or at a wall. The gallery adds it to the toy that is loaded.
class CannonShot final : public Engine::Component {
public:
    static void Describe(Engine::Describer<CannonShot>& type) { type.Base<Component>(); }

    IShotPhysics& GetShotPhysics() const { return Engine::NeedAbove<IShotPhysics>(*this); }
    GrindableRoot& GetGrindableRoot() const { return Engine::NeedBelow<GrindableRoot>(*this); }

    // Where the toy's long axis enters the target; none when it points past it.
    static std::optional<Engine::CastHit> TryFindGrindableHit(const Engine::Transform& shot, const TargetDef& target);

private:
    void OnWake() override;
    void OnEnable() override;
    void OnUpdate() override;

    void ProcessHits(IShotPhysics&, std::span<const HitTestResult> hits);
    void ProcessTargetContact(TargetDef& target);
    void ProcessWallContact(LevelWall& wall);
    void Finish();

    IGameEventService* events = nullptr;
    IShootingService* shooting = nullptr;
    Engine::Ref<TargetDef> finalTarget;  // the last one that it met
    float secondsInFlight = 0;
    bool isFinished = false;
};

}  // namespace Tambrel
