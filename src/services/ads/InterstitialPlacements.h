#pragma once

// The game's own places for an interstitial. Each has its switch in AbTestData.
namespace Tambrel::InterstitialPlacements {

inline constexpr const char* BeforeNineChestsScreen = "Before9ChestInterstitial";
inline constexpr const char* AfterNineChestsScreen = "After9ChestInterstitial";
inline constexpr const char* NoThanksClickNineChestsScreen = "NoThanksClick9ChestInterstitial";
inline constexpr const char* FairContinueClicked = "FairContinueClicked";
inline constexpr const char* GalleryTabSwitched = "GalleryTabSwitched";
inline constexpr const char* GalleryOpen = "GalleryOpen";
inline constexpr const char* GalleryClose = "GalleryClose";
inline constexpr const char* ChestSkinReceivedClick = "ChestSkinReceivedClick";
inline constexpr const char* BeforeRouletteScreen = "BeforeRouletteScreen";
inline constexpr const char* AfterRouletteScreen = "AfterRouletteScreen";
inline constexpr const char* BeforePowerMeterScreen = "BeforePowerMeterScreen";
inline constexpr const char* AfterPowerMeterScreen = "AfterPowerMeterScreen";

}  // namespace Tambrel::InterstitialPlacements
