#include "game/shooting/aim/ShotCurveAimController.h"

#include "engine/maths/Rotation.h"
#include "engine/meshes/Spline.h"
#include "engine/scene/Need.h"
#include "engine/scene/SceneObject.h"
#include "engine/tweens/Tweens.h"
#include "game/assets/PlayAssets.h"
#include "game/level/LevelAnchors.h"
#include "game/level/LevelController.h"
#include "game/shooting/ShootingGalleryController.h"
#include "game/shooting/aim/LookRotationUtils.h"
#include "game/shooting/cannon/CannonAngle.h"
#include "game/shooting/cannon/CurveShotPhysics.h"
#include "services/ServicesHub.h"
#include "services/assets/IAssetServices.h"
#include "services/data/levels/LevelDataInterfaces.h"

using namespace Engine;

namespace Tambrel {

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

}  // namespace Tambrel
