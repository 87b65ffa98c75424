#pragma once
#include "framework/contracts/Advertising.h"

namespace Tambrel {

class IPlayerDataService;

// The player as the advertising manager sees them. This game never deletes personal data.
class AdvertisingNecessaryInfoImpl final : public IAdvertisingNecessaryInfo {
public:
    explicit AdvertisingNecessaryInfoImpl(IPlayerDataService& playerData) : playerDataService(playerData) {}

    bool IsPersonalDataDeleted() const override { return false; }
    Engine::Event<>& OnPersonalDataDeletingDetect() override { return personalDataDeleting; }

    int CurrentPlayerLevel() const override;
    Engine::Event<int>& OnPlayerLevelUpdate() override;  // with the new level
    int MatchesCountSinceAppStart() const;

private:
    IPlayerDataService& playerDataService;
    Engine::Event<> personalDataDeleting;
    Engine::Event<int> playerLevelUpdate;
    Engine::Subscription levelChanged;  // from the first listener on
};

}  // namespace Tambrel
