#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace Tambrel {

class LobbyFunFairController;
class LobbyItemAssetData;
class LobbyRoomController;

class ILobbyRoomService {
public:
    virtual ~ILobbyRoomService() = default;

    virtual LobbyRoomController* ActiveRoom() const = 0;  // null until it is made
    virtual void CreateRoomIfNeeded() = 0;
    virtual void SetRoomActive(bool isActive) = 0;
};

// The fun fair that the camera flies over on its way into the lobby.
class ILobbyFunFairService {
public:
    virtual ~ILobbyFunFairService() = default;

    virtual LobbyFunFairController* ActiveLobbyFunFair() const = 0;  // null until it is made
    virtual void CreateFunFairIfNeeded() = 0;
    virtual bool IsFunFairCameraFlyActive() const = 0;
};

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
