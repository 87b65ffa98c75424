/*
 * Serves a progress map's levels straight from an asset's fields, each delegate method returning
 * the field of its own name with Data at the end. The lists are returned by reference, so they are
 * good only while the asset lives.
 */
#pragma once
#include "engine/resources/Asset.h"
#include "ui/kit_templates/menu/IProgressMapDelegate.h"

namespace Kit {

// A progress map's levels as a data file.
class ProgressMapDataDelegate final : public Engine::DataAsset, public IProgressMapDelegate {
public:
    static void Describe(Engine::Describer<ProgressMapDataDelegate>& type);

    const std::vector<int>& Levels() const override { return LevelsData; }
    const std::vector<ProgressMapData>& LevelStates() const override { return LevelStatesData; }
    int FirstLevelIndex() const override { return FirstLevelIndexData; }
    int CurrentLevelIndex() const override { return CurrentLevelIndexData; }

    std::vector<int> LevelsData;
    std::vector<ProgressMapData> LevelStatesData;
    int FirstLevelIndexData = 0, CurrentLevelIndexData = 0;
};

}  // namespace Kit
