/*
 * Describes the lobby and its items, loads an item's data by its id, and finds the items that are
 * left out of the unlock order. The lobby without items answers the same request with an error.
 */
#include "services/data/LobbyData.h"

#include "engine/resources/Resources.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

void LobbyItemAssetData::Describe(Describer<LobbyItemAssetData>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(LobbyItemAssetData, price);
}
ENGINE_REGISTER(LobbyItemAssetData);

void LobbyData::Describe(Describer<LobbyData>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(LobbyData, dataFolder, allItemIds, unlockItemIdsOrder, funFairShowLevelInterval,
                  unlockWelcomePanelShowLevelInterval);
}
ENGINE_REGISTER(LobbyData);

std::shared_ptr<const LobbyItemAssetData> LobbyData::GetItemData(const std::string& itemId) const {
    // The folder is written without a slash at its end: "Lobby" and the id "Lamp" give
    // "Lobby/Items/Data_Lobby_Items_Lamp".
    return Resources::Load<LobbyItemAssetData>(dataFolder + "/Items/Data_Lobby_Items_" + itemId);
}

std::vector<std::string> LobbyData::GetUnusedItemIds() const {
    // Works on a copy, so allItemIds keeps its entries; what remains stays in their order.
    std::vector<std::string> unused = allItemIds;
    std::erase_if(unused, [this](const std::string& id) { return std::ranges::count(unlockItemIdsOrder, id) > 0; });
    return unused;
}

std::shared_ptr<const LobbyItemAssetData> LobbyDataMock::GetItemData(const std::string& itemId) const {
    throw NotImplemented("This lobby has no items, so no " + itemId + ".");
}

}  // namespace Tambrel
