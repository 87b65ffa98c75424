/*
 * Makes the preference keys that depend on an enum value.
 */
#include "services/prefs/PrefsKeys.h"

#include "engine/core/Errors.h"
#include "engine/core/Text.h"

using namespace Engine;

namespace Tambrel::PrefsKeys {

std::string Trophy::GetKey(TrophyType type) {
    switch (type) {
        case TrophyType::Bonus_Kitchen: return BonusKitchen;
        case TrophyType::Bonus_Pirates: return BonusPirates;
        case TrophyType::Boss_Phone: return BossPhone;
        case TrophyType::Boss_Diamond: return BossDiamond;
        case TrophyType::Boss_Safe: return BossSafe;
        // A new trophy type needs a case above, or asking for its key throws.
        default: throw ArgumentOutOfRange("type");
    }
}

// Boss_Safe gives "boss_safe_in_lobby"; a type without a key throws here too.
std::string Trophy::GetTrophyInLobbyKey(TrophyType type) { return GetKey(type) + "_in_lobby"; }

// Cannon gives "reward_cannon_index", so renaming the enum value loses the stored index.
std::string Shop::GetRewardItemIndexKey(InventoryItemType type) { return "reward_" + ToLower(NameOf(type)) + "_index"; }

}  // namespace Tambrel::PrefsKeys
