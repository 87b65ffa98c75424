#pragma once
#include <string>

namespace Tambrel {

class InventoryItem;

// What a video has earned, as the reports call it.
namespace RewardedVideoRewards {

inline constexpr const char* BossExtraTry = "extra_try";
inline constexpr const char* Tickets = "tickets";
inline constexpr const char* Stars = "stars";
inline constexpr const char* Keys = "keys";
inline constexpr const char* FunFair = "fun_fair";
inline constexpr const char* Spin = "spin";
inline constexpr const char* SuperHit = "super_hit";
inline constexpr const char* MegaHit = "mega_hit";

std::string GetWithTicketsCount(int count);                                                      // "tickets_75"
std::string GetWithInventoryItem(const InventoryItem& item);                                     // "Cannon_Star"
std::string GetWithFunFairItemVariant(const std::string& itemId, const std::string& variantId);  // "fun_fair_a_b"

}  // namespace RewardedVideoRewards

}  // namespace Tambrel
