#pragma once
#include "services/data/GrindableAssetData.h"

namespace Tambrel {

// What all toys have in common when they are ground.
class GrindablesData final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<GrindablesData>& type);

    std::vector<GrindableType> order;  // as they are shown
    Engine::Dictionary<GrindableType, std::string> grindableAssetDataPaths;
    float controlSensitivity = 1;
    Engine::Curve hintPowerByAngleDiff;
    float autoRotateAndTiltAutoLaunchToleranceAngleDeg = 45;

    // How deep the toy's tip reaches into the wheel while it grinds, and how far it stays away before.
    float grinderCutOffset = 0;
    float grinderIdleOffset = 0;

    float limitLineWidth = 0.1f;
    Engine::Colour limitLineColor;
    Engine::Colour limitBlinkColor;
    float limitLineUpperBlinkSpeed = 1;

    float ControlSensitivity() const;                 // with the player's A/B value
    float GetHintPower(float angleDifference) const;  // 0 to 1
    std::shared_ptr<const GrindableAssetData> Get(GrindableType type) const;
};

}  // namespace Tambrel
