#pragma once
#include "engine/core/Subscriptions.h"

#include <string>

namespace Tambrel {

// Keeps its own count of the player's tickets and levels, and logs an error when the game's disagrees: tickets that
// came or went unannounced or fell below 0, a level that was skipped, or one that counted without having been begun.
class Bookkeeper {
public:
    Bookkeeper();

    void Look();                 // after each frame
    std::string ToText() const;  // "at first 0, earned 900, spent 750, left 150"

private:
    int ticketsAtFirst, earned = 0, spent = 0, unexplained = 0;
    int level;
    bool hasLevelBegun = true;  // before the last run ended, perhaps; then the start counts it
    Engine::Subscriptions subscriptions;
};

}  // namespace Tambrel
