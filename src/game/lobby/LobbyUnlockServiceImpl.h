#pragma once
#include "services/lobby/ILobbyServices.h"

namespace Tambrel {

class IGameEventService;
class ILobbyData;
class IPrefsService;

// What the player has bought for the lobby, in the order of buying. Ids that the lobby no longer knows are left out.
class UnlockedItemsStorage {
public:
    explicit UnlockedItemsStorage(IPrefsService& prefsService) : prefsService(prefsService) {}

    const std::vector<std::string>& GetUnlockedItemIds();
    void UnlockItemById(const std::string& itemId);

private:
    IPrefsService& prefsService;
    std::optional<std::vector<std::string>> unlockedItemIdsCache;
};

class LobbyUnlockServiceImpl final : public ILobbyUnlockService {
public:
    LobbyUnlockServiceImpl(IGameEventService& gameEventService, IPrefsService& prefsService);

    std::optional<std::string> GetNextItemIdToUnlock() override;
    void UnlockItem(const std::string& itemId) override;
    const std::vector<std::string>& GetUnlockedItemIds() override { return unlockedItemsStorage.GetUnlockedItemIds(); }
    int GetItemOrderIndex(const std::string& itemId) override;

private:
    IGameEventService& gameEventService;
    UnlockedItemsStorage unlockedItemsStorage;
    const ILobbyData& lobbyData;
};

}  // namespace Tambrel
