#include "game/level/LevelAnchors.h"

#include "engine/scene/Need.h"
#include "engine/scene/SceneObject.h"
#include "game/level/SkinControllers.h"
#include "game/shooting/cannon/Cannon.h"

using namespace Engine;

namespace Tambrel {

void LevelAnchors::Describe(Describer<LevelAnchors>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(LevelAnchors, grindableDemoRoot, grindableBeforeShotRoot, cannonSkinController, cannonAngleBar,
                  targetsRoot, targetAnchors, plank, judgeAnchors, judgeBounds, cameraGrinderIdle, cameraGrinderCut,
                  cameraDemo, cameraBeforeShot, cameraBeforeShotSide, cameraJudgesFace);
}
ENGINE_REGISTER(LevelAnchors);

Cannon& LevelAnchors::Cannon() const { return cannonSkinController->Cannon(); }
Transform& LevelAnchors::GrindableOnShotRoot() const { return Cannon().GrindableOnShotRoot(); }
Transform& LevelAnchors::CannonRotateYawRoot() const { return Cannon().RotateYawRoot(); }
Transform& LevelAnchors::CannonRotatePitchRoot() const { return Cannon().RotatePitchRoot(); }
Transform& LevelAnchors::CannonPhysicsRoot() const { return Cannon().PhysicsRoot(); }
Tambrel::CannonAnimation& LevelAnchors::CannonAnimation() const { return Cannon().Animation(); }

Transform& LevelAnchors::StartCannonPhysicsRoot() {
    if (!startCannonPhysicsRoot) {
        startCannonPhysicsRoot = &SceneObject::Create("Start_cannon_physics_root", &Pose()).Pose();
        startCannonPhysicsRoot->SetPositionAndRotation(CannonPhysicsRoot().Position(), CannonPhysicsRoot().Rotation());
    }
    return *startCannonPhysicsRoot;
}

Transform& LevelAnchors::CannonAngleBar() const {
    if (!cannonAngleBar) BlameTemplateOf(Owner(), "LevelAnchors.cannonAngleBar", "A level with curves needs it.");
    return *cannonAngleBar;
}

LevelAnchors::Box LevelAnchors::GetJudgesBounds() const { return {judgeBounds->Position(), judgeBounds->LocalScale()}; }

void BossAnchors::Describe(Describer<BossAnchors>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(BossAnchors, grindablesRack);
}
ENGINE_REGISTER(BossAnchors);

}  // namespace Tambrel
