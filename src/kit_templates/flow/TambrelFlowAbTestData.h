#pragma once
#include "framework/contracts/Advertising.h"

namespace Kit {

// At which levels the ready-made flow offers its videos, unless a manifest says otherwise.
struct TambrelFlowAbTestPlacementsPreset {
    static const Tambrel::RvPlacementAbTestData BuilderDecorAbTestData, SingleChestAbTestData, ResultStarsAbTestData,
        ResultCoinsAbTestData, PowerMeterAbTestData, ThreeItemShopAbTestData;
};

// A game on that flow gives one object of this to the A/B service, and the same to the advertising manager.
class TambrelFlowAbTestData final : public Tambrel::IAbTestRewardSettingsData {
public:
    static void Describe(Engine::Describer<TambrelFlowAbTestData>& type);
    TambrelFlowAbTestData();

    const std::vector<Tambrel::RvPlacementAbTestData>& GetRewardsSettings() override {
        return tambrelFlowRewardSettings;
    }

private:
    struct ManifestEntry;
    std::vector<ManifestEntry> ManifestEntries() const;
    void TakeManifestEntries(const std::vector<ManifestEntry>& entries);
    void SetSchedule(const std::string& placement, const Tambrel::AbTestRvSettings& schedule);

    std::vector<Tambrel::RvPlacementAbTestData> tambrelFlowRewardSettings;
};

}  // namespace Kit
