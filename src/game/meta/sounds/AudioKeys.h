/*
 * Gives the code that plays sounds one constant for each key, grouped by where the sound belongs.
 * A single sound is a Key, and variants of one sound form an array from which the caller takes one
 * entry for a play. The compiler cannot check the strings against the content file, so a key has
 * to be changed in both places. Keys are plain character pointers: comparing two with == compares
 * addresses, not text.
 */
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
// Heard as soon as the aim is finished, before CannonShot starts the flight loop. With a minigun
// it plays at 0.4 of its volume.
inline constexpr Key ChargeWeaponAndFire = "charge_weapon_and_fire";
// Added to the charge when the aim ends in the green zone, but not with a minigun, which plays a
// shot sound there instead.
inline constexpr Key AimPerfect = "aim_perfect";
// Has to be stopped by whoever starts it: the shooting gallery does so when the shot finishes,
// when another begins or when it is disabled.
inline constexpr Key DartFlyingLoop = "dart_flying_loop";
// The usual end of a shot, also used when a boss is already destroyed or the shot has no final
// target.
inline constexpr Key DartHitFalseVibration = "dart_hit_false_vibration";
// Played together with the finish target's ordinary break sound, not in its place.
inline constexpr Key TargetBreakFinal = "target_break_final";
// One recording serves for the whole scale, as the pitch is set anew for each chime.
inline constexpr Key TargetChime = "target_chime";
inline constexpr Key BossNewOpened = "boss_new_opened";
inline constexpr Key BossLands = "boss_lands";
inline constexpr Key CrowCaw = "crow_caw";

// What the judges and their friends think.
inline constexpr Key CrowdHappy = "crowd_happy";
// Also stands for any reaction that is neither positive nor negative.
inline constexpr Key CrowdNeutral = "crowd_neutral";
inline constexpr Key CrowdSad = "crowd_sad";

// Played in turn or by chance.
inline constexpr std::array MinigunShotSounds = {"minigun_shot_01", "minigun_shot_02", "minigun_shot_03"};
// The array takes its length from the list, so a variant can be added without changing a count.
inline constexpr std::array ObjectBreakSounds = {"object_break_01", "object_break_02", "object_break_03",
                                                 "object_break_04", "object_break_05"};
inline constexpr std::array ObjectBreakWoodSounds = {"object_break_wood_01", "object_break_wood_02",
                                                     "object_break_wood_03", "object_break_wood_04",
                                                     "object_break_wood_05"};
inline constexpr std::array ObjectBreakOrganicSounds = {"object_break_organic_01", "object_break_organic_02",
                                                        "object_break_organic_03", "object_break_organic_04",
                                                        "object_break_organic_05"};
inline constexpr std::array ObjectBreakMetalSounds = {"object_break_metal_01", "object_break_metal_02",
                                                      "object_break_metal_03", "object_break_metal_04",
                                                      "object_break_metal_05"};
inline constexpr std::array ObjectBreakGlassSounds = {"object_break_glass_01", "object_break_glass_02",
                                                      "object_break_glass_03", "object_break_glass_04",
                                                      "object_break_glass_05"};
// The pain sounds are for a boss that is hit and still stands. They are taken in turn, one for
// each finished shot.
inline constexpr std::array BossPainPhoneSounds = {"boss_pain_phone_01", "boss_pain_phone_02", "boss_pain_phone_03",
                                                   "boss_pain_phone_04"};
inline constexpr std::array BossPainSafeSounds = {"boss_pain_safe_01", "boss_pain_safe_02", "boss_pain_safe_03",
                                                  "boss_pain_safe_04"};
// Belongs to the target type Boss_Diamond, although the keys say crystal.
inline constexpr std::array BossPainCrystalSounds = {"boss_pain_crystal_01", "boss_pain_crystal_02",
                                                     "boss_pain_crystal_03", "boss_pain_crystal_04"};
}  // namespace Level

namespace Music {
// WorldMusic does not refer to this constant; it plays the key that its template holds.
inline constexpr Key Gameplay = "music_gameplay";
}  // namespace Music

// Screens, the shop and the fun fair.
namespace Ui {
// ButtonSound plays this for the click types Click and Back alike.
inline constexpr Key ButtonClick = "ui_button_click";
// PopupSound plays this when a popup starts, and the next one when it is destroyed.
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
inline constexpr std::array StarSounds = {"star_01", "star_02", "star_03"};
// As long as StarSounds, so an index from 0 to 2 fits both.
inline constexpr std::array StarMiniSounds = {"star_mini_01", "star_mini_02", "star_mini_03"};
inline constexpr std::array PowerMeterSounds = {"power_meter_01", "power_meter_02", "power_meter_03"};
}  // namespace Ui

}  // namespace Tambrel::AudioKeys
