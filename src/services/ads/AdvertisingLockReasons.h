#pragma once

// Why the game holds ads back for a while.
namespace Tambrel::AdvertisingLockReasons {

inline constexpr const char* InterstitialLockRateUs = "InterstitialLockRateUs";

// No ad may come between the player and the question for a rating. Each lock needs its own unlock.
void SetLockedForRateUs(bool isLocked);

}  // namespace Tambrel::AdvertisingLockReasons
