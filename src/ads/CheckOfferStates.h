#pragma once
#include "framework/contracts/Advertising.h"

namespace Ads {

// For a schedule from a manifest: an error when it has an unknown state, with which a screen would offer no way on.
inline void CheckOfferStates(const Tambrel::AbTestRvSettings& schedule) {
    using Offer = Tambrel::RewardedVideoShowingAdsState;
    const auto isKnown = [](Offer state) { return std::ranges::count(Engine::ValuesOf<Offer>(), state) > 0; };
    if (!std::ranges::all_of(schedule.RewardedMain, isKnown) || !std::ranges::all_of(schedule.RewardedLoop, isKnown))
        throw Engine::ArgumentError("There is no such way to offer a reward.");
}

}  // namespace Ads
