#pragma once
#include "services/rewards/ITrophiesService.h"

namespace Tambrel {

// A level that has ended gives its hammers at once, but its tickets, its trophy and the way to the next level only one
// after the other, between shows that people like to stop in. What is still to come is noted in the preferences: it is
// given once, there or by the next start. A lost boss leads on, too, with empty hands.
class PlayedLevel {
public:
    static void Note(int tickets, TrophyType trophy);  // together with the hammers

    // None when it was taken before. The caller gives it to the player.
    static int TakeTickets();
    static TrophyType TakeTrophy();

    // Gives all that wasn't taken. True when the player is still at that level.
    static bool GiveRest();
};

}  // namespace Tambrel
