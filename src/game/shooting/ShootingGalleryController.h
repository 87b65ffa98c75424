#pragma once
#include "engine/scene/Component.h"
#include "game/shooting/targets/TargetsInfo.h"
#include "services/levels/LevelInfo.h"
#include "services/scoring/LevelScore.h"

namespace Tambrel {

class CameraMotionBase;
class CannonAngle;
class CannonPower;
class IAimController;
class ICannonBar;
class IGameEventService;
class IShotPhysics;
class LevelController;
struct ShootFinishEventInfo;

// The cannon's side of a level: loads it, aims and fires it, and knows the targets.
//
// The player aims with a bar: a CannonPower beside this component, or on levels with curves a CannonAngle.
class ShootingGalleryController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ShootingGalleryController>& type) { type.Base<Component>(); }

    void LoadCannon(IShotPhysics& shot);  // an error when it is loaded
    bool IsCannonLoaded() const { return static_cast<bool>(loadedShot); }
    void StartCannonShot();                                                 // the player's tap
    bool IsPlayingShotAnimation() const { return isPlayingShotAnimation; }  // from the tap until the shot flies

    CameraMotionBase* SetCamera(ShootingGalleryCameraMode mode);  // for the next shots

    const Tambrel::TargetsInfo& TargetsInfo() const { return targetsInfo; }  // from the level's first frame on
    Tambrel::CannonAngle* CannonAngle() const { return cannonAngle.Get(); }  // null on levels with a power bar
    Tambrel::CannonPower* CannonPower() const { return cannonPower.Get(); }  // null on the others

private:
    void OnWake() override;
    void OnEnable() override;
    void OnStart() override;
    void OnUpdate() override { MakeNextTarget(); }
    void OnDestroy() override;

    LevelController& Level() const;
    ICannonBar& GetActiveCannonBar() const;
    AimZone AimedZone() const;
    void MakeNextTarget();

    void ShootCannon();  // the aim is final
    void ReleaseShot();  // it leaves the barrel
    void EndShot(const ShootFinishEventInfo& info);

    IGameEventService* events = nullptr;
    Engine::Ref<Tambrel::CannonAngle> cannonAngle;
    Engine::Ref<Tambrel::CannonPower> cannonPower;
    Engine::Ref<IAimController> aimController;
    Engine::Ref<CameraMotionBase> cameraMotion;
    Engine::Ref<IShotPhysics> loadedShot;  // until it flies
    bool isPlayingShotAnimation = false;

    Engine::Quaternion startPitchRotation{1, 0, 0, 0};       // of the barrel at rest
    Engine::Matrix4 cannonPhysicsRootToShotCameraMatrix{1};  // the view before the shot, seen from the muzzle
    Tambrel::TargetsInfo targetsInfo;
    bool isRowComplete = false;
};

}  // namespace Tambrel
