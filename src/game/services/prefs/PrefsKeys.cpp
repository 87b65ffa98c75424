/*
 * Builds preference keys from enumerator names, so renaming an enumerator loses what was saved
 * under its old key.
 */
#include "game/services/prefs/PrefsKeys.h"

#include "engine/core/Errors.h"
#include "engine/core/Text.h"

using namespace Engine;

namespace Tambrel::PrefsKeys {

std::string Trophy::GetKey(TrophyType type) {
    // None is refused here, which covers GetTrophyInLobbyKey too.
    if (type == TrophyType::None) throw ArgumentOutOfRange("type");
    return ToLower(NameOf(type));
}

std::string Trophy::GetTrophyInLobbyKey(TrophyType type) { return GetKey(type) + "_in_lobby"; }

std::string Shop::GetRewardItemIndexKey(InventoryItemType type) { return "reward_" + ToLower(NameOf(type)) + "_index"; }

}  // namespace Tambrel::PrefsKeys
