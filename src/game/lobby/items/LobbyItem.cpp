#include "game/lobby/items/LobbyItem.h"

#include "services/data/DataHub.h"
#include "services/data/LobbyData.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

void LobbyItem::Describe(Describer<LobbyItem>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(LobbyItem, id);
}
ENGINE_REGISTER(LobbyItem);

std::vector<std::string> LobbyItem::GetItemIds() { return DataHub::Lobby().AllItemItemIds(); }

bool LobbyItem::ValidateId(const std::string& itemId) { return std::ranges::count(GetItemIds(), itemId) > 0; }

}  // namespace Tambrel
