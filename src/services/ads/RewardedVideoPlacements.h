#pragma once

// The places where the game offers something for a video.
namespace Tambrel::RewardedVideoPlacements {

// These have a schedule, which IAdvertisingManager::GetPlacementSettings looks up.
inline constexpr const char* BossExtraTry = "boss_extra_try";
inline constexpr const char* ResultTickets = "result_tickets";
inline constexpr const char* ResultTicketsBonus = "result_tickets_bonus";
inline constexpr const char* ResultStars = "result_stars";
inline constexpr const char* SingleChest = "single_chest";
inline constexpr const char* MetaShop = "meta_shop";
inline constexpr const char* DailyReward = "daily_reward";
inline constexpr const char* PowerMeter = "power_meter";
inline constexpr const char* FunFairDecor = "fun_fair_decor";

// These have none: they are only shown.
inline constexpr const char* Gallery = "gallery";
inline constexpr const char* FunFairUnlock = "fun_fair_unlock";
inline constexpr const char* Roulette = "roulette";

// Whether the schedule of such a place has an offer now, for a video or not. None without an advertising manager.
bool IsOffered(const char* placement);

}  // namespace Tambrel::RewardedVideoPlacements
