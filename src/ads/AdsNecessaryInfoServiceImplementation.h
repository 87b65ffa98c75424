#pragma once
#include "ads/AdTypes.h"

namespace Tambrel {
class IStatisticsManager;
}

namespace Ads {

// The player as the framework's own statistics know them, for games that keep no progress of their own.
class AdsNecessaryInfoServiceImplementation final : public Tambrel::IAdvertisingNecessaryInfo {
public:
    bool IsPersonalDataDeleted() const override { return false; }
    Engine::Event<>& OnPersonalDataDeletingDetect() override { return personalDataDeleting; }

    int CurrentPlayerLevel() const override;  // -1 while there are no statistics
    Engine::Event<int>& OnPlayerLevelUpdate() override { return playerLevelUpdate; }

private:
    Engine::Event<> personalDataDeleting;
    Engine::Event<int> playerLevelUpdate;
    // Found when the level is first asked for: this may be made before the start-up.
    mutable Tambrel::IStatisticsManager* statisticsManager = nullptr;
    mutable Engine::Subscription levelChanged;
};

}  // namespace Ads
