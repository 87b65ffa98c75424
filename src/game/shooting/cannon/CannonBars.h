#pragma once
#include "engine/scene/Component.h"
#include "services/scoring/LevelScore.h"

namespace Engine {
class Image;
}

namespace Tambrel {

// The bar that the player stops with a tap to aim.
class ICannonBar {
public:
    virtual ~ICannonBar() = default;
    virtual void Restart() = 0;
    virtual void Stop() = 0;  // it stays where it is
};

// A power that runs up and down until the player's tap stops it.
class CannonPower final : public Engine::Component, public ICannonBar {
public:
    static void Describe(Engine::Describer<CannonPower>& type) { type.Base<Component>(); }

    static constexpr float Duration = 0.75f;  // seconds from one end to the other, unless an A/B test speeds it up

    void Restart() override;  // from 0, upwards
    void Stop() override;
    float Power() const { return power; }  // 0 to 1

private:
    void SetPowerTo(float end);

    float power = 0;
};

// One sector of the angle bar. Degrees grow to the left.
struct CannonAngleBarAimZoneDef {
    static void Describe(Engine::Describer<CannonAngleBarAimZoneDef>& type);

    float rotateAngleMax = 0;  // its right end
    Engine::Ref<Engine::Image> zoneImage;
    Engine::Ref<Engine::Transform> limitRotateAnchor;  // a mark that is turned to that end; may be missing
};

// A fan of coloured sectors, one for each curve that a shot can take. An arrow swings over them until the player's tap
// stops it. The right curve's sector is green, its neighbours are less so.
class CannonAngle final : public Engine::Component, public ICannonBar {
public:
    static void Describe(Engine::Describer<CannonAngle>& type);

    void Restart() override;  // appears, the arrow at its left end
    void Stop() override;     // disappears

    static constexpr float MaxAngleAbs = 1;
    float Angle() const { return angle; }                          // from -MaxAngleAbs at the left
    float GetLeftToRightRatio() const { return (angle + 1) / 2; }  // where the arrow is, 0 to 1
    Tambrel::AimZone AimZone() const { return aimZone; }           // under the arrow

private:
    void OnWake() override;
    void MoveToAngle(float end);
    void SetAngle(float newAngle);

    // Set in the template
    Engine::Ref<Engine::Transform> arrowRotateAnchor;
    float rotateAngleMin = 0;  // the left end of the first sector
    std::vector<CannonAngleBarAimZoneDef> aimZoneRotateLimits;

    std::vector<Tambrel::AimZone> aimZones;  // of the sectors, from the left
    float angle = -1;                        // -1 left, 1 right
    Tambrel::AimZone aimZone = Tambrel::AimZone::None;
};

}  // namespace Tambrel
