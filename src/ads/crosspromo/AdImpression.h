#pragma once
#include "engine/core/Event.h"
#include "engine/describe/Enumeration.h"

#include <string>

namespace CrossPromo {

ENGINE_ENUM(AdType, int, Interstitial = 0, InGameVideo = 1)
ENGINE_ENUM(AdImpressionStatus, int, None = 0, NotAvailable = 1, NotSupported = 2, Busy = 3, Ok = 4)

// How the showing of one ad ended, or why it never began.
struct AdImpressionResult {
    AdImpressionResult(AdImpressionStatus status, std::string placement)
        : Status(status), Placement(std::move(placement)) {}

    std::string ToText() const {
        const auto word = [](bool isSo) { return isSo ? "True" : "False"; };
        return "Status = '" + Engine::NameOf(Status) + "', Placement = " + Placement +
               ", Watched = " + word(IsWatched) + ", Clicked = " + word(IsClicked);
    }

    AdImpressionStatus Status;
    std::string Placement;
    bool IsWatched = false;
    bool IsClicked = false;  // the player went to the store
};

using ImpressionCallback = Engine::Delegate<const AdImpressionResult&>;  // may be empty

}  // namespace CrossPromo
