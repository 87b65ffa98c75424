#pragma once
#include "engine/core/DateTime.h"

namespace Kit {

// The kit's; the game's own is in services/rewards/.
// The wheel's period and its free spin. Both are in the preferences and go by the local clock, so the period runs on
// while the game is closed.
class RouletteService {
public:
    static constexpr const char* RouletteTime = "roulette_time";
    static constexpr const char* RouletteFreeSpinAvailability = "roulette_free_spin";
    static constexpr int DaysToUpdateRouletteTimer = 7;

    static Engine::DateTime RouletteStartTime();               // the earliest of all when there is none
    static void SetRouletteStartTime(Engine::DateTime start);  // a new period brings a free spin

    static bool IsRouletteUpdated();  // the free spin is still to be had
    static void SetRouletteUpdated(bool isUpdated);

    static Engine::TimeSpan TimeLeft(Engine::TimeSpan interval);  // below 0 when the period is over

    // Goes on to the period that now lies in. After a week away, one begins now.
    static void UpdateTimerStartTime(Engine::TimeSpan interval);
};

}  // namespace Kit
