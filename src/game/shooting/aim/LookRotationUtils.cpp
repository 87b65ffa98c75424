#include "game/shooting/aim/LookRotationUtils.h"

#include "engine/maths/Rotation.h"
#include "engine/tweens/Tweens.h"
#include "game/level/LevelAnchors.h"

using namespace Engine;

namespace Tambrel {

namespace {

// Positive angles aim down, but raise the pivot, which lies across the barrel.
Quaternion YawOf(const Vector3& look) { return FromAngles({0, look.y, 0}); }
Quaternion PitchOf(const Vector3& look) { return FromAxis(Direction::Back, look.x); }

}  // namespace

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

}  // namespace Tambrel
