#pragma once
#include "engine/drawing/Material.h"
#include "services/inventory/InventoryItem.h"

namespace Tambrel {

// How one toy grinds.
class GrindableAssetData final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<GrindableAssetData>& type);

    GrindableType grindableType = GrindableType::None;
    std::shared_ptr<Engine::Material> sliceMaterial;  // of the cut faces
    std::string partsVfxPath;                         // the shavings
    bool shouldPlaySparksAndSmokeVfx = false;

    // Progress. The volumes are measured from the model (src/samples/toys/MeasureMain.cpp).
    float grindLimitHeightRatio = 0.5f;  // where the line is: the part of the height above it goes
    float volumeToCut = 1;
    float manualVolumeToSave = 1;  // when the player tilts the toy
    float autoRotateAndTiltVolumeToSave = 1;
    float autoLaunchProgress = 0.9f;  // ends the grinding by itself

    // Controls, in degrees
    float manualMaxAttackAngle = 75;
    float autoAttackAngleLimit = 75;
    float hintPower = 1;  // 0 to 1
    float hintSafeArea = 0;

    // The line
    Engine::Colour limitLineUpperBlinkColor;
    bool hasCustomLimitLineColor = false;
    Engine::Colour customLimitLineColor;

    std::optional<Engine::Colour> TryGetCustomLimitLineColor() const {
        return hasCustomLimitLineColor ? std::optional(customLimitLineColor) : std::nullopt;
    }
};

}  // namespace Tambrel
