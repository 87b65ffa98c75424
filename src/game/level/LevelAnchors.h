#pragma once
#include "engine/scene/Transform.h"

namespace Tambrel {

class Cannon;
class CannonAnimation;
class CannonSkinController;

// Where things happen in a level. On the root of every level's template.
class LevelAnchors final : public Engine::Component {
public:
    static void Describe(Engine::Describer<LevelAnchors>& type);

    Engine::Transform& GrindableDemoRoot() const { return *grindableDemoRoot; }
    Engine::Transform& GrindableBeforeShotRoot() const { return *grindableBeforeShotRoot; }

    // The cannon of the player's skin
    Engine::Transform& GrindableOnShotRoot() const;
    Engine::Transform& CannonRotateYawRoot() const;
    Engine::Transform& CannonRotatePitchRoot() const;
    Engine::Transform& CannonPhysicsRoot() const;
    Tambrel::CannonAnimation& CannonAnimation() const;
    // Where the shot began when this was first asked: the cannon at rest. Distances to the targets count from here.
    Engine::Transform& StartCannonPhysicsRoot();
    // Only some levels have one; an error in the others.
    Engine::Transform& CannonAngleBar() const;

    Engine::Transform& TargetsRoot() const { return *targetsRoot; }  // the row goes forward from here
    const std::vector<Engine::Ref<Engine::Transform>>& TargetsAnchors() const { return targetAnchors; }
    Engine::Transform* Plank() const { return plank.Get(); }  // a block below for each target; null where there is none

    const std::vector<Engine::Ref<Engine::Transform>>& JudgeAnchors() const { return judgeAnchors; }
    struct Box {
        Engine::Vector3 centre, size;
    };
    Box GetJudgesBounds() const;

    Engine::Transform& CameraGrinderIdle() const { return *cameraGrinderIdle; }
    Engine::Transform& CameraGrinderCut() const { return *cameraGrinderCut; }
    Engine::Transform& CameraDemo() const { return *cameraDemo; }
    Engine::Transform& CameraBeforeShot() const { return *cameraBeforeShot; }
    Engine::Transform& CameraBeforeShotSide() const { return *cameraBeforeShotSide; }
    Engine::Transform& CameraJudgesFace() const { return *cameraJudgesFace; }

private:
    Tambrel::Cannon& Cannon() const;

    using Place = Engine::Ref<Engine::Transform>;
    Place grindableDemoRoot;
    Place grindableBeforeShotRoot;
    Engine::Ref<CannonSkinController> cannonSkinController;
    Place cannonAngleBar;
    Place targetsRoot;
    std::vector<Place> targetAnchors;  // where the targets stand, on levels that have no row
    Place plank;
    std::vector<Place> judgeAnchors;
    Place judgeBounds;  // a box round the judges: its position and scale count
    Place cameraGrinderIdle, cameraGrinderCut, cameraDemo, cameraBeforeShot, cameraBeforeShotSide, cameraJudgesFace;
    Place startCannonPhysicsRoot;
};

// What only the bosses' places have.
class BossAnchors final : public Engine::Component {
public:
    static void Describe(Engine::Describer<BossAnchors>& type);

    Engine::Transform& GrindablesRack() const { return *grindablesRack; }

private:
    Engine::Ref<Engine::Transform> grindablesRack;
};

}  // namespace Tambrel
