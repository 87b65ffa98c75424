#pragma once
#include <array>

// The keys of the game's sounds, as content/SoundConfigsHolder.yaml lists them.
namespace Tambrel::AudioKeys {

using Key = const char*;

// Grinding and shooting.
namespace Level {
inline constexpr Key GrindItemAdd = "grind_item_add";
inline constexpr Key GrindIdle = "grind_idle";
inline constexpr Key GrindActionLoop = "grind_action_loop";
inline constexpr Key BadSharpened = "bad_sharpened";
inline constexpr Key GrindItemSharpened = "grind_item_sharpened";
inline constexpr Key WeaponReload = "weapon_reload";
inline constexpr Key ChargeWeaponAndFire = "charge_weapon_and_fire";
inline constexpr Key DartFlyingLoop = "dart_flying_loop";
inline constexpr Key DartHitFalseVibration = "dart_hit_false_vibration";
inline constexpr Key TargetBreakFinal = "target_break_final";
inline constexpr Key BossNewOpened = "boss_new_opened";

// Played in turn or by chance.
inline constexpr Key ObjectBreak01 = "object_break_01";
inline constexpr Key ObjectBreak02 = "object_break_02";
inline constexpr Key ObjectBreak03 = "object_break_03";
inline constexpr Key ObjectBreak04 = "object_break_04";
inline constexpr Key ObjectBreak05 = "object_break_05";
inline constexpr std::array ObjectBreakSounds = {ObjectBreak01, ObjectBreak02, ObjectBreak03, ObjectBreak04,
                                                 ObjectBreak05};

inline constexpr Key ObjectBreakWood01 = "object_break_wood_01";
inline constexpr Key ObjectBreakWood02 = "object_break_wood_02";
inline constexpr Key ObjectBreakWood03 = "object_break_wood_03";
inline constexpr Key ObjectBreakWood04 = "object_break_wood_04";
inline constexpr Key ObjectBreakWood05 = "object_break_wood_05";
inline constexpr std::array ObjectBreakWoodSounds = {ObjectBreakWood01, ObjectBreakWood02, ObjectBreakWood03,
                                                     ObjectBreakWood04, ObjectBreakWood05};

inline constexpr Key ObjectBreakOrganic01 = "object_break_organic_01";
inline constexpr Key ObjectBreakOrganic02 = "object_break_organic_02";
inline constexpr Key ObjectBreakOrganic03 = "object_break_organic_03";
inline constexpr Key ObjectBreakOrganic04 = "object_break_organic_04";
inline constexpr Key ObjectBreakOrganic05 = "object_break_organic_05";
inline constexpr std::array ObjectBreakOrganicSounds = {
    ObjectBreakOrganic01, ObjectBreakOrganic02, ObjectBreakOrganic03, ObjectBreakOrganic04, ObjectBreakOrganic05};

inline constexpr Key BossPainPhone01 = "boss_pain_phone_01";
inline constexpr Key BossPainPhone02 = "boss_pain_phone_02";
inline constexpr Key BossPainPhone03 = "boss_pain_phone_03";
inline constexpr Key BossPainPhone04 = "boss_pain_phone_04";
inline constexpr std::array BossPainPhoneSounds = {BossPainPhone01, BossPainPhone02, BossPainPhone03, BossPainPhone04};

inline constexpr Key BossPainSafe01 = "boss_pain_safe_01";
inline constexpr Key BossPainSafe02 = "boss_pain_safe_02";
inline constexpr Key BossPainSafe03 = "boss_pain_safe_03";
inline constexpr Key BossPainSafe04 = "boss_pain_safe_04";
inline constexpr std::array BossPainSafeSounds = {BossPainSafe01, BossPainSafe02, BossPainSafe03, BossPainSafe04};

inline constexpr Key BossPainCrystal01 = "boss_pain_crystal_01";
inline constexpr Key BossPainCrystal02 = "boss_pain_crystal_02";
inline constexpr Key BossPainCrystal03 = "boss_pain_crystal_03";
inline constexpr Key BossPainCrystal04 = "boss_pain_crystal_04";
inline constexpr std::array BossPainCrystalSounds = {BossPainCrystal01, BossPainCrystal02, BossPainCrystal03,
                                                     BossPainCrystal04};

}  // namespace Level

namespace Music {
inline constexpr Key Gameplay = "music_gameplay";
}  // namespace Music

// Screens, the shop and the fun fair.
namespace Ui {
inline constexpr Key ButtonClick = "ui_button_click";
inline constexpr Key PopupShow = "ui_popup_show";
inline constexpr Key PopupHide = "ui_popup_hide";
inline constexpr Key ClickUi = "click_ui";
inline constexpr Key ScreenChange = "screen_change";

inline constexpr Key ResultScreenWinDancing = "result_screen_win_dancing";
inline constexpr Key ResultScreenLoseDancing = "result_screen_lose_dancing";
inline constexpr Key PopupConfettiResult = "popup_confetti_result";
inline constexpr Key ConfettiDrop = "confetti_drop";
inline constexpr Key MoneyFlying = "money_flying";
inline constexpr Key UnlockedNewItem = "unlocked_new_item";

inline constexpr Key KeyCollect = "key_collect";
inline constexpr Key KeyFlying = "key_flying";
inline constexpr Key KeyTargetBreakFinal = "key_target_break_final";
inline constexpr Key ChestOpen = "chest_open";
inline constexpr Key ChestBigOpen = "chest_big_open";
inline constexpr Key ChestRespawnRotate = "chest_respawn_rotate";

inline constexpr Key RouletteEnter = "roulette_enter";
inline constexpr Key RouletteStart = "roulette_start";
inline constexpr Key RouletteSectorWin = "roulette_sector_win";
inline constexpr Key RouletteWinFlyingCollect = "roulette_win_flying_collect";

inline constexpr Key ShopEnter = "shop_enter";
inline constexpr Key ShopObjectRespawn = "shop_object_respawn";
inline constexpr Key LobbyItemUnlock = "lobby_item_unlock";
inline constexpr Key TrophyStand = "trophy_stand";
inline constexpr Key TrophyUpgrade = "trophy_upgrade";

inline constexpr Key MusicBuilder = "music_builder";
inline constexpr Key OpenNewSection = "open_new_section";
inline constexpr Key BuildChoose = "build_choose";
inline constexpr Key BuildingCompleted = "building_completed";
inline constexpr Key CameraZoomIn = "camera_zoom_in";
inline constexpr Key CameraZoomOut = "camera_zoom_out";

// The more, the higher.
inline constexpr Key Star01 = "star_01";
inline constexpr Key Star02 = "star_02";
inline constexpr Key Star03 = "star_03";
inline constexpr std::array StarSounds = {Star01, Star02, Star03};

inline constexpr Key StarMini01 = "star_mini_01";
inline constexpr Key StarMini02 = "star_mini_02";
inline constexpr Key StarMini03 = "star_mini_03";
inline constexpr std::array StarMiniSounds = {StarMini01, StarMini02, StarMini03};

inline constexpr Key PowerMeter01 = "power_meter_01";
inline constexpr Key PowerMeter02 = "power_meter_02";
inline constexpr Key PowerMeter03 = "power_meter_03";
inline constexpr std::array PowerMeterSounds = {PowerMeter01, PowerMeter02, PowerMeter03};

}  // namespace Ui

}  // namespace Tambrel::AudioKeys
