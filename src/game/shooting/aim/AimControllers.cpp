#include "game/shooting/aim/AimControllers.h"

#include "engine/maths/Rotation.h"
#include "engine/meshes/Spline.h"
#include "engine/scene/Need.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tweens.h"
#include "game/assets/PlayAssets.h"
#include "game/level/LevelAnchors.h"
#include "game/level/LevelController.h"
#include "game/level/modes/BossModeController.h"
#include "game/shooting/ShootingGalleryController.h"
#include "game/shooting/cannon/CannonBars.h"
#include "game/shooting/cannon/ShotPhysics.h"
#include "game/shooting/targets/boss/BossTargetAimZones.h"
#include "services/ServicesHub.h"
#include "services/assets/IAssetServices.h"
#include "services/data/DataHub.h"
#include "services/data/ShootingGalleryData.h"
#include "services/data/levels/LevelAssets.h"
#include "services/data/levels/LevelDataInterfaces.h"

using namespace Engine;

namespace Tambrel {

namespace {

// Positive angles aim down, but raise the pivot, which lies across the barrel.
Quaternion YawOf(const Vector3& look) { return FromAngles({0, look.y, 0}); }
Quaternion PitchOf(const Vector3& look) { return FromAxis(Direction::Back, look.x); }

}  // namespace

// Turns the cannon's two pivots so that the barrel points somewhere: one about the world's up axis, and on it the one
// that raises the barrel.
class LookRotationUtils {
public:
    explicit LookRotationUtils(const LevelAnchors& anchors);

    Vector3 GetLookRotationEulers(const Vector3& lookTarget) const;                // degrees: x pitch, y yaw
    void RotateWithLookRotationEulers(const Vector3& cannonRotationEulers) const;  // at once
    Sequence CreateLookRotateSequence(const Vector3& lookTarget) const;

private:
    Ref<Transform> yawRoot, pitchRoot;
};

LookRotationUtils::LookRotationUtils(const LevelAnchors& anchors)
    : yawRoot(&anchors.CannonRotateYawRoot()), pitchRoot(&anchors.CannonRotatePitchRoot()) {}

Vector3 LookRotationUtils::GetLookRotationEulers(const Vector3& lookTarget) const {
    return ToAngles(LookRotation(lookTarget - pitchRoot->Position()));
}

void LookRotationUtils::RotateWithLookRotationEulers(const Vector3& cannonRotationEulers) const {
    yawRoot->SetRotation(YawOf(cannonRotationEulers));
    pitchRoot->SetLocalRotation(PitchOf(cannonRotationEulers));
}

Sequence LookRotationUtils::CreateLookRotateSequence(const Vector3& lookTarget) const {
    constexpr float seconds = 0.3f, aligned = 0.01f;  // degrees
    const Vector3 look = GetLookRotationEulers(lookTarget);
    const Sequence turn = Tweens::Sequence();
    if (AngleBetween(yawRoot->Rotation(), YawOf(look)) > aligned) {
        turn.Append(Tweens::For(yawRoot).RotateTo(YawOf(look), seconds));
    }
    if (AngleBetween(pitchRoot->LocalRotation(), PitchOf(look)) > aligned) {
        turn.Join(Tweens::For(pitchRoot).LocalRotateTo(PitchOf(look), seconds));
    }
    return turn;
}

void MortarAimController::OnWake() {
    const LevelController& level = NeedAbove<LevelController>(*this);
    levelData = &dynamic_cast<const MortarLevelAssetData&>(level.LevelData());
    power = level.ShootingGalleryController().CannonPower();
    barrel = &level.GetAnchors().CannonRotatePitchRoot();
}

void MortarAimController::OnUpdate() {
    const auto& angles = levelData->mortarAimToRotation;
    Raise(glm::mix(angles.At(AimZone::Yellow3), angles.At(AimZone::Green), power->Power()));
}

void MortarAimController::Raise(float degrees) { barrel->SetLocalAngles({0, 0, degrees}); }

void MortarAimController::FinishAim(Delegate<> onFinish) {
    SetEnabled(false);  // the power bar moves it no more
    Raise(levelData->mortarAimToRotation.At(DataHub::ShootingGallery().GetAimZoneByPower(power->Power())));
    onFinish();
}

namespace {

Vector3 GetCurveEntryLookTarget(LevelAnchors& anchors, const std::string& curvePath) {
    const auto& levels = ServicesHub::Instance().AssetServices().Level();
    Spline& curve = levels.InstantiateShotCurve(curvePath, &anchors.StartCannonPhysicsRoot());
    const Vector3 entry = curve.PointAt(0);
    curve.Owner().DestroyNow();
    return entry;
}

}  // namespace

void ShotCurveAimController::Initialize(CurveShotPhysics& shot) {
    const LevelController& level = NeedAbove<LevelController>(*this);
    LevelAnchors& anchors = level.GetAnchors();
    const LookRotationUtils look(anchors);
    shotPhysics = &shot;
    curvePaths = dynamic_cast<const IShotCurvesProvider&>(level.LevelData()).ShotCurvePaths();
    leftRotation = FromAngles(look.GetLookRotationEulers(GetCurveEntryLookTarget(anchors, curvePaths.front())));
    rightRotation = FromAngles(look.GetLookRotationEulers(GetCurveEntryLookTarget(anchors, curvePaths.back())));
}

float ShotCurveAimController::LeftToRightRatio() const {
    return NeedAbove<LevelController>(*this).ShootingGalleryController().CannonAngle()->GetLeftToRightRatio();
}

void ShotCurveAimController::OnUpdate() {
    const LookRotationUtils look(NeedAbove<LevelController>(*this).GetAnchors());
    look.RotateWithLookRotationEulers(ToAngles(Slerp(leftRotation, rightRotation, LeftToRightRatio())));
}

const std::string& ShotCurveAimController::GetCurvePath(const std::vector<std::string>& leftToRight,
                                                        float leftToRightRatio) {
    const size_t place = static_cast<size_t>(static_cast<float>(leftToRight.size()) * leftToRightRatio);
    return leftToRight.at(std::min(place, leftToRight.size() - 1));
}

void ShotCurveAimController::FinishAim(Delegate<> onFinish) {
    SetEnabled(false);  // it swings no more
    LevelAnchors& anchors = NeedAbove<LevelController>(*this).GetAnchors();
    const std::string& path = GetCurvePath(curvePaths, LeftToRightRatio());
    shotPhysics->SetCurvePath(path);
    LookRotationUtils(anchors)
        .CreateLookRotateSequence(GetCurveEntryLookTarget(anchors, path))
        .AppendCallback(std::move(onFinish))
        .Tagged(this);
}

void BossAimController::FinishAim(Delegate<> onFinish) {
    const LevelController& level = NeedAbove<LevelController>(*this);
    const ShootingGalleryController& gallery = level.ShootingGalleryController();
    const auto& zones = Need<BossTargetAimZones>(*gallery.TargetsInfo().GetTargetById(0));
    const AimZone zone = DataHub::ShootingGallery().GetAimZoneByPower(gallery.CannonPower()->Power());
    const Vector3 point = zones.GetPoint(zone, level.BossModeController()->GetLaunchingShootingSectorAngleDeg());
    LookRotationUtils(level.GetAnchors())
        .CreateLookRotateSequence(point)
        .AppendCallback(std::move(onFinish))
        .Tagged(this);
}

}  // namespace Tambrel
