#pragma once
#include "engine/core/DateTime.h"
#include "engine/core/Event.h"

#include <string>

namespace Tambrel {

class IPrefsService;

// Counts down by the real clock, also while the game is closed. Two timers with the same key are the same timer.
class RealtimeTimer {
public:
    RealtimeTimer(std::string key, IPrefsService& prefs);

    Engine::Event<> onTimeOver;

    void Start(float seconds);  // an error while it runs
    void Stop();
    void Tick();  // raises onTimeOver once when the time is over

    bool IsTimerActive() const;
    bool IsTimeOver() const { return TimeLeft().count() <= 0; }
    Engine::TimeSpan TimeLeft() const;  // below 0 once it is over, 0 while it doesn't run

    Engine::DateTime StartTime() const;   // now when none is stored
    Engine::DateTime FinishTime() const;  // the earliest of all when none is stored
    const std::string& StartTimeKey() const { return startKey; }
    const std::string& FinishTimeKey() const { return finishKey; }

private:
    Engine::DateTime Read(const std::string& key, Engine::DateTime fallback) const;

    std::string prefsKey, startKey, finishKey;
    IPrefsService& prefs;
};

}  // namespace Tambrel
