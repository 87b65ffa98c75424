#include "game/grinding/controls/StickRoller.h"

#include "engine/loop/Time.h"
#include "engine/maths/Rotation.h"
#include "engine/maths/Smoothing.h"
#include "engine/scene/Need.h"
#include "engine/tweens/Tweens.h"
#include "framework/extensions/VectorExtension.h"
#include "game/grinding/GrindLimit.h"
#include "game/grinding/GrindableRoot.h"
#include "game/grinding/Grinder.h"
#include "game/grinding/GrindingController.h"
#include "game/grinding/input/StickInput.h"
#include "game/grinding/input/StickInputRepository.h"
#include "services/abtests/AbTestData.h"
#include "services/data/DataHub.h"
#include "services/data/GrindablesData.h"

#include <algorithm>
#include <cmath>

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(StickRoller);

Quaternion StickRoller::GetIdleRotation() { return LookRotation(Direction::Down, Direction::Forward); }

void StickRoller::SetGrindableRoot(const GrindableRoot& toy) { grindableRoot = &toy; }

void StickRoller::OnUpdate() {
    const IStickInput* stick = StickInputRepository::Instance().Input();
    if (stick && stick->IsDragging()) {
        if (!isRotating) Tweens::Kill(this);
        isRotating = true;
        UpdateExpand(Time::Delta(), stick->SidePower());
        const Quaternion target = GetTargetRotation(stick->Direction(), stick->SidePower());
        constexpr float smoothSeconds = 0.1f;
        Pose().SetRotation(SmoothDamp(Pose().Rotation(), target, smoothVelocity, smoothSeconds, Time::Delta()));
    } else if (isRotating) {
        constexpr float backSeconds = 0.3f;
        isRotating = false;
        smoothVelocity = Vector4(0);
        Tweens::For(this).RotateTo(GetIdleRotation(), backSeconds);
    }
}

void StickRoller::OnDisable() { Tweens::Kill(this); }

Quaternion StickRoller::GetTargetRotation(const Vector2& direction, float power) const {
    const auto toy = grindableRoot->Data();
    const float stickAngle = GetMaxAttackAngle() * power;
    const float hint = GetHintAttackAngle(direction);
    const float help = std::clamp(DataHub::Grindables().GetHintPower(stickAngle - hint) * toy->hintPower, 0.0f, 1.0f);
    const Vector3 axis(direction.y, 0, direction.x);
    return GetIdleRotation() * FromAxis(axis, glm::mix(stickAngle, hint, help));
}

float StickRoller::GetHintAttackAngle(const Vector2& direction) const {
    const GrindLimit& limit = grindableRoot->GetGrindLimit();
    const float lineDepth = std::abs(limit.SafeLocalZone().max.y) + grindableRoot->Data()->hintSafeArea;
    const Grinder& grinder = NeedAbove<GrindingController>(*this).Grinder();
    const Vector3 cutPoint = grinder.TransformCutPoint(DataHub::Grindables().grinderCutOffset);
    const Vector3 inset = VectorExtension::SetY(cutPoint - grinder.TransformSlicePoint(0), 0);
    // Up on the screen is the toy's -Z while it lies idle.
    const float side = GrindLimitSection::GetSectionAngle({direction.x, 0, -direction.y});
    return CalculateSafeAttackAngle(lineDepth, glm::length(inset), limit.Section().GetExtent(side));
}

float StickRoller::CalculateSafeAttackAngle(float cutZoneHeight, float cutPointInset, float cutZoneExtent) {
    const float toEdge = std::hypot(cutZoneHeight, cutZoneExtent);
    return 90 - glm::degrees(std::asin(cutPointInset / toEdge) + std::atan2(cutZoneExtent, cutZoneHeight));
}

float StickRoller::GetMaxAttackAngle() const {
    return glm::mix(AbTestData::Instance().attackAngleStart, grindableRoot->Data()->manualMaxAttackAngle,
                    expandProgress);
}

void StickRoller::UpdateExpand(float deltaTime, float power) {
    const AbTestData& values = AbTestData::Instance();
    if (power < std::pow(expandProgress, 1 / values.attackAngleExpandStiffness)) return;
    const float growth = values.attackAngleExpandTime > 0 ? deltaTime * power / values.attackAngleExpandTime : 1;
    expandProgress = std::min(expandProgress + growth, 1.0f);
}

}  // namespace Tambrel
