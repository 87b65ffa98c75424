#include "game/lobby/LobbyUnlockServiceImpl.h"

#include "services/data/DataHub.h"
#include "services/data/LobbyData.h"
#include "services/events/GameEvents.h"
#include "services/prefs/IPrefsService.h"
#include "services/prefs/PrefsKeys.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

static bool HasItemId(const std::vector<std::string>& ids, const std::string& id) {
    return std::ranges::find(ids, id) != ids.end();
}

const std::vector<std::string>& UnlockedItemsStorage::GetUnlockedItemIds() {
    if (!unlockedItemIdsCache) {
        unlockedItemIdsCache = ReadStoredList(prefsService, PrefsKeys::Lobby::UnlockedItemIds);
        const std::vector<std::string> known = DataHub::Lobby().AllItemItemIds();
        std::erase_if(*unlockedItemIdsCache, [&](const std::string& id) { return !HasItemId(known, id); });
    }
    return *unlockedItemIdsCache;
}

void UnlockedItemsStorage::UnlockItemById(const std::string& itemId) {
    if (HasItemId(GetUnlockedItemIds(), itemId)) return;
    unlockedItemIdsCache->push_back(itemId);
    WriteStoredList(prefsService, PrefsKeys::Lobby::UnlockedItemIds, *unlockedItemIdsCache);
}

LobbyUnlockServiceImpl::LobbyUnlockServiceImpl(IGameEventService& gameEventService, IPrefsService& prefsService)
    : gameEventService(gameEventService), unlockedItemsStorage(prefsService), lobbyData(DataHub::Lobby()) {}

std::optional<std::string> LobbyUnlockServiceImpl::GetNextItemIdToUnlock() {
    for (const std::string& id : lobbyData.UnlockItemIdsOrder()) {
        if (!HasItemId(GetUnlockedItemIds(), id)) return id;
    }
    return std::nullopt;
}

void LobbyUnlockServiceImpl::UnlockItem(const std::string& itemId) {
    if (!HasItemId(lobbyData.AllItemItemIds(), itemId)) throw ArgumentOutOfRange(itemId);
    unlockedItemsStorage.UnlockItemById(itemId);
    gameEventService.LobbyEvents.ItemUnlocked.Raise(itemId);
}

int LobbyUnlockServiceImpl::GetItemOrderIndex(const std::string& itemId) {
    const std::vector<std::string> order = lobbyData.UnlockItemIdsOrder();
    const auto found = std::ranges::find(order, itemId);
    if (found == order.end()) throw InvalidOperation("The lobby never sells " + itemId + ".");
    return static_cast<int>(found - order.begin());
}

}  // namespace Tambrel
