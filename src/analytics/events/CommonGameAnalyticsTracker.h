#pragma once
#include "engine/core/DateTime.h"

namespace Analytics {

// Reports that the player has come back, each session from foreground to background, and the time played.
class CommonGameAnalyticsTracker {
public:
    // Who plays past midnight on the first evening hasn't come back.
    static constexpr int FirstDayRetentionHoursOffset = 4;
    static constexpr const char* RetentionEventFormat = "retention_{0}";
    static constexpr int RetentionsDays[] = {1, 2, 3, 5, 7};

    static void Initialize();  // once a run, when the back ends have started
    static void StartPlaytimeAnalytics();

    // Each day's event is sent once. The very first call notes the first launch.
    static void TrySendRetentionEvent();
    // Days since the first launch, by the player's calendar; -1 on a day that isn't reported.
    static int64_t CurrentRetentionDay(Engine::DateTime now = Engine::DateTime::Now());
    static Engine::DateTime FirstLaunchDate();  // the earliest of all dates when there was none
    static void SetFirstLaunchDate(Engine::DateTime date);

    static std::string RetentionEventName(int64_t day);
    static bool IsRetentionEventAvailable(const std::string& name);
    static void SaveRetentionEvent(const std::string& name);
};

}  // namespace Analytics
