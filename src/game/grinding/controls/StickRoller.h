#pragma once
#include "engine/maths/Vector.h"
#include "engine/scene/Component.h"

namespace Tambrel {

class GrindableRoot;

// Tilts the toy the way that the player drags, and helps a little: near the steepest angle at which the wheel still
// spares the part to save, the toy is drawn to that angle.
class StickRoller final : public Engine::Component {
public:
    static void Describe(Engine::Describer<StickRoller>& type) { type.Base<Component>(); }

    // How the toy lies before it is turned: its tip towards the wheel.
    static Engine::Quaternion GetIdleRotation();

    void SetGrindableRoot(const GrindableRoot& toy);

    // The steepest angle grows to the toy's own while the stick is pushed hard enough.
    float GetMaxAttackAngle() const;
    void UpdateExpand(float deltaTime, float power);

    // For a stick that is pushed this way (length 1) this hard (0 to 1).
    Engine::Quaternion GetTargetRotation(const Engine::Vector2& direction, float power) const;
    float GetHintAttackAngle(const Engine::Vector2& direction) const;

    // The angle, in degrees, at which the wheel's surface just touches the edge of a zone of this height and reach,
    // when the tip is this deep inside the wheel.
    static float CalculateSafeAttackAngle(float cutZoneHeight, float cutPointInset, float cutZoneExtent);

private:
    void OnUpdate() override;
    void OnDisable() override;

    Engine::Ref<const GrindableRoot> grindableRoot;
    bool isRotating = false;
    Engine::Vector4 smoothVelocity{0};
    float expandProgress = 0;  // how far the steepest angle has grown, 0 to 1
};

}  // namespace Tambrel
