#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace Tambrel {

class LobbyItemAssetData;

// The things of the lobby, which the player buys one after the other.
class ILobbyUnlockService {
public:
    virtual ~ILobbyUnlockService() = default;

    virtual std::optional<std::string> GetNextItemIdToUnlock() = 0;    // none when all are bought
    virtual void UnlockItem(const std::string& itemId) = 0;            // whoever calls has paid
    virtual const std::vector<std::string>& GetUnlockedItemIds() = 0;  // always the same list; it grows
    virtual int GetItemOrderIndex(const std::string& itemId) = 0;      // an error for what is never for sale
};

namespace LobbyUnlockServiceExtension {

bool IsBuyingAvailable(ILobbyUnlockService& service, int moneyNow);
std::shared_ptr<const LobbyItemAssetData> GetItemToBuyAssetData(ILobbyUnlockService& service);  // null: all are bought
int GetUnlockedItemsCount(ILobbyUnlockService& service);

}  // namespace LobbyUnlockServiceExtension

}  // namespace Tambrel
