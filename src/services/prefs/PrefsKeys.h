#pragma once
#include "services/inventory/InventoryItem.h"
#include "services/rewards/ITrophiesService.h"

#include <string>

// The game's own; the kit's is in kit_templates/builder/progress/.
// The keys under which the game remembers things for the player. Renaming one loses what players have.
namespace Tambrel::PrefsKeys {

inline const std::string CurrentLevel = "current_level";
inline const std::string MatchesPlayed = "matches_played";
inline const std::string MoneyAmount = "money_amount";
inline const std::string StarsAmount = "stars_amount";
inline const std::string KeysAmount = "keys_amount";
inline const std::string HammersAmount = "hammers_amount";
inline const std::string LatestKeyEarnLevel = "latest_key_earn_level";
inline const std::string IsVibrationDisabled = "is_vibration_disabled";
inline const std::string ShopGenerationIndex = "shop_generation_index";
inline const std::string FirstLaunchTimestamp = "first_launch_timestamp";
inline const std::string PowerMeterGenerationIndex = "power_meter_generation_index";
inline const std::string OwedPrizes = "owed_prizes";
inline const std::string ScreenshotCounter = "screenshot_counter";

// What the last won level still owes the player.
namespace WonLevel {
inline const std::string Number = "won_level";
inline const std::string Tickets = "won_level_tickets";
inline const std::string Trophy = "won_level_trophy";
}  // namespace WonLevel

namespace Upgrade {
inline const std::string CannonSkin = "cannon_skin";
inline const std::string GrinderSkin = "grinder_skin";
inline const std::string GrindableSkin = "grindable_skin";
}  // namespace Upgrade

namespace Trophy {
inline const std::string BonusKitchen = "bonus_kitchen";
inline const std::string BonusPirates = "bonus_pirates";
inline const std::string BossPhone = "boss_phone";
inline const std::string BossDiamond = "boss_diamond";
inline const std::string BossSafe = "boss_safe";
std::string GetKey(TrophyType type);               // how many were won
std::string GetTrophyInLobbyKey(TrophyType type);  // how many of them stand in the fair
}  // namespace Trophy

namespace Sounds {
inline const std::string SoundEnabled = "sound_enabled";
inline const std::string MusicEnabled = "music_enabled";
}  // namespace Sounds

namespace Inventory {
inline const std::string Items = "inventory_items";
}  // namespace Inventory

namespace Chests {
inline const std::string BestPrizeIndex = "best_prize_index";
inline const std::string SingleChestRewardIndex = "single_chest_reward_index";
}  // namespace Chests

namespace Lobby {
inline const std::string UnlockedItemIds = "lobby_unlocked_item_ids";
inline const std::string FunFairLatestShowLevel = "fun_fair_latest_show_level";
inline const std::string LobbyUnlockWelcomePanelLatestShowLevel = "lobby_unlock_welcome_panel_latest_show_level";
}  // namespace Lobby

namespace RateUs {
inline const std::string WasRated = "was_rated";
inline const std::string WasRateUsShown = "was_rate_us_shown";
}  // namespace RateUs

namespace FunFair {
inline const std::string Prefix = "fun_fair_";  // also of the rewards' names in reports
inline const std::string ItemUnlockedPrefix = "fun_fair_item_unlocked";
inline const std::string LocationUnlockedPrefix = "fun_fair_location_unlocked";
inline const std::string FreeLookTutorialShowed = "fun_fair_free_look_tutorial_showed";
inline const std::string WasPressedBuild = "was_pressed_build_funfair";
}  // namespace FunFair

namespace Shop {
inline const std::string WasOpen = "was_open_shop";
std::string GetRewardItemIndexKey(InventoryItemType type);  // which reward of that type comes next
}  // namespace Shop

namespace Roulette {
inline const std::string StartTimeKeyPostfix = "start_time_key_postfix";
inline const std::string FinishTimeKeyPostfix = "finish_time_key_postfix";
inline const std::string IsRouletteRefreshed = "is_roulette_refreshed";
inline const std::string LastSpinRouletteReward = "last_spin_roulette_reward";
inline const std::string RouletteTimer = "roulette_timer";
inline const std::string WasRefreshedRouletteShowed = "was_refreshed_roulette_showed";
}  // namespace Roulette

namespace Decor {
inline const std::string QuantityUnlocked = "decor_quantity_unlocked";
inline const std::string IsNewObjects = "is_new_objects";
}  // namespace Decor

}  // namespace Tambrel::PrefsKeys
