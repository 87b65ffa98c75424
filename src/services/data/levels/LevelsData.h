#pragma once
#include "services/data/levels/LevelDataInterfaces.h"

namespace Tambrel {

// Where the levels are, and what they share.
class LevelsData final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<LevelsData>& type);

    Engine::Dictionary<LevelType, std::vector<std::string>> levelsAssetDataPaths;
    float colorChangerDuration = 0.5f;  // seconds

    // The sun, in degrees
    Engine::Vector3 lightRotationOnMenu{0};
    Engine::Vector3 lightRotationOnGrinder{0};
    Engine::Vector3 lightRotationOnCannon{0};
    Engine::Vector3 lightRotationOnMetaShop{0};
    Engine::Vector3 lightRotationOnPowerMeter{0};

    // The index goes round when there are fewer levels of the type.
    std::shared_ptr<const ILevelData> Get(LevelType type, int index) const;
    int GetCount(LevelType type) const;
};

}  // namespace Tambrel
