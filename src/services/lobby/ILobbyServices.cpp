/*
 * Finds the item the player buys next and tells if the money at hand pays for it, asking the
 * unlock service afresh at each call.
 */
#include "services/lobby/ILobbyServices.h"

#include "services/data/DataHub.h"
#include "services/data/LobbyData.h"

using namespace Engine;

namespace Tambrel {

bool LobbyUnlockServiceExtension::IsBuyingAvailable(ILobbyUnlockService& service, int moneyNow) {
    const auto item = GetItemToBuyAssetData(service);
    // The exact price is enough: at a price of 100, 100 buys and 99 doesn't. With no item left the
    // answer is false and no price is read.
    return item && moneyNow >= item->Price();
}

std::shared_ptr<const LobbyItemAssetData> LobbyUnlockServiceExtension::GetItemToBuyAssetData(
    ILobbyUnlockService& service) {
    const std::string id = service.GetNextItemIdToUnlock().value_or("");
    return id.empty() ? nullptr : DataHub::Lobby().GetItemData(id);
}

int LobbyUnlockServiceExtension::GetUnlockedItemsCount(ILobbyUnlockService& service) {
    return static_cast<int>(service.GetUnlockedItemIds().size());
}

}  // namespace Tambrel
