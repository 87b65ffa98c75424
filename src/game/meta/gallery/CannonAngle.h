#pragma once
#include "engine/scene/Component.h"
#include "game/meta/gallery/AimZone.h"
#include "game/meta/gallery/ICannonBar.h"

namespace Engine {
class Image;
}

namespace Tambrel {

// A fan of coloured sectors, one for each curve that a shot can take. An arrow swings over them until the player's tap
// stops it. The right curve's sector is green, its neighbours are less so.
class CannonAngle final : public Engine::Component, public ICannonBar {
public:
    static void Describe(Engine::Describer<CannonAngle>& type);

    void Restart() override;  // appears, the arrow at its left end
    void Stop() override;     // disappears

    float GetLeftToRightRatio() const { return (angle + 1) / 2; }  // where the arrow is, 0 to 1
    Tambrel::AimZone AimZone() const { return aimZone; }           // under the arrow

private:
    void OnWake() override;
    void MoveToAngle(float end);
    void SetAngle(float newAngle);

    // Degrees grow to the left.
    struct Sector {
        static void Describe(Engine::Describer<Sector>& type);
        float rotateAngleMax = 0;  // its right end
        Engine::Ref<Engine::Image> zoneImage;
    };

    // Set in the template
    Engine::Ref<Engine::Transform> arrowRotateAnchor;
    float rotateAngleMin = 0;  // the left end of the first sector
    std::vector<Sector> aimZoneRotateLimits;

    std::vector<Tambrel::AimZone> aimZones;  // of the sectors, from the left
    float angle = -1;                        // -1 left, 1 right
    Tambrel::AimZone aimZone = Tambrel::AimZone::None;
};

}  // namespace Tambrel
