#pragma once

// Where the kit's screens offer a video. Schedules and reports know them by these texts, spelled exactly so.
namespace Kit::RewardedVideoPlacements {

inline constexpr const char* BuilderUnlock = "BuilderUnlock";
inline constexpr const char* BuilderDecor = "DuilderDecor";
inline constexpr const char* NineChest = "9ChestsReward";
inline constexpr const char* SingleChest = "SingleChestReward";
inline constexpr const char* ResultStars = "ResultStarsReward";
inline constexpr const char* ResultCoins = "ResultCoinsReward";
inline constexpr const char* Gallery = "GalleryReward";
inline constexpr const char* PowerMeter = "PowerMeterReward";
inline constexpr const char* Roulette = "RouletteReward";
inline constexpr const char* ThreeItemShop = "ThreeItemShopReward";

}  // namespace Kit::RewardedVideoPlacements
