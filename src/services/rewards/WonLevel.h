#pragma once
#include "services/rewards/ITrophiesService.h"

namespace Tambrel {

// A won level gives its hammers at once, but its tickets, its trophy and the way to the next level only one after the
// other, between shows that people like to stop in. What is still to come is noted in the preferences: it is given
// once, there or by the next start.
class WonLevel {
public:
    static void Note(int tickets, TrophyType trophy);  // together with the hammers

    // None when it was taken before. The caller gives it to the player.
    static int TakeTickets();
    static TrophyType TakeTrophy();

    // Gives all that wasn't taken. True when the player is still at that level.
    static bool GiveRest();
};

}  // namespace Tambrel
