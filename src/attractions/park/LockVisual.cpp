#include "attractions/park/LockVisual.h"

#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Kit {

void LockVisual::Describe(Describer<LockVisual>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(LockVisual, buildingIconTransform, terrainRoot, earthStaticRoots);
}

void LockVisual::OnWake() {
    savedBuildingIconLocalPosition = buildingIconTransform->LocalPosition();
    savedBuildingIconLocalRotation = buildingIconTransform->LocalRotation();
}

void LockVisual::SetLockedImmediately(bool isLocked) {
    Tweens::Kill(this);
    ShowLocked(isLocked);
    Transform& icon = *buildingIconTransform;
    icon.SetLocalPosition(savedBuildingIconLocalPosition);
    icon.SetLocalRotation(savedBuildingIconLocalRotation);
    icon.SetLocalScale(Vector3(1));
    if (!isLocked) return;

    const float height = savedBuildingIconLocalPosition.y;
    Tweens::Sequence()
        .Append(Tweens::For(icon).LocalMoveTo(Axis::Y, height + 1, 1))
        .Append(Tweens::For(icon).LocalMoveTo(Axis::Y, height, 1))
        .Endless()
        .Tagged(this);
}

Sequence LockVisual::UnlockAnimated() {
    constexpr float seconds = 0.4f;  // each way
    Tweens::Kill(this);
    Transform& icon = *buildingIconTransform;
    const Transform& rig = CameraRig();
    return Tweens::Sequence()
        .Append(Tweens::For(icon).MoveTo(rig.Position() + rig.Forward() * 7.0f, seconds).Eased(Ease::OutCubic))
        .Join(Tweens::For(icon).RotateTo(rig.Rotation(), seconds).Eased(Ease::OutCubic))
        .Append(Tweens::For(icon).LocalMoveTo(savedBuildingIconLocalPosition, seconds).Eased(Ease::InCubic))
        .Join(Tweens::For(icon).LocalRotateTo(savedBuildingIconLocalRotation, seconds).Eased(Ease::InCubic))
        .Join(Tweens::For(icon).ScaleTo(0.0f, seconds))
        .AppendCallback([this] {
            ShowLocked(false);
            CreateUnlockVfx().DestroyAfter(3);
        })
        .Tagged(this);
}

void LockVisual::ShowLocked(bool isLocked) {
    SetTerrainActive(isLocked);
    SetStaticRootsActive(!isLocked);
    buildingIconTransform->Owner().SetActive(isLocked);
}

void LockVisual::SetTerrainActive(bool active) {
    if (terrainRoot) terrainRoot->SetActive(active);
}

void LockVisual::SetStaticRootsActive(bool active) {
    for (const Ref<SceneObject>& root : earthStaticRoots) root->SetActive(active);
}

}  // namespace Kit
