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

    virtual std::optional<std::string> GetNextItemIdToUnlock() = 0;
    virtual void UnlockItem(const std::string& itemId) = 0;  // whoever calls has paid
    virtual const std::vector<std::string>& GetUnlockedItemIds() = 0;
    virtual int GetItemOrderIndex(const std::string& itemId) = 0;

    virtual std::shared_ptr<const LobbyItemAssetData> GetItemToBuyAssetData() = 0;  // null when all are bought
    virtual bool IsBuyingAvailable(int money) = 0;
};

}  // namespace Tambrel
