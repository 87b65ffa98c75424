/*
 * Plans the phone's reminders from scratch on each pass. RescheduleAll clears the old ones, plans
 * the beginners' and the roulette's reminders, and passes their days on to ScheduleDaily, which
 * leaves those days free. ScheduleWithDef is the common way to the device and moves times out of
 * the night.
 */
#include "game/notifications/LocalNotificationServiceImpl.h"

#include "device/notifications/DeviceNotificationManager.h"
#include "engine/core/Digest.h"
#include "framework/RandomPicks.h"
#include "services/player/IPlayerDataService.h"
#include "services/rewards/IRouletteService.h"

using namespace Engine;

namespace Tambrel {

static DateTime ReminderMorningOf(DateTime time) {
    return DateTime(time.Day(), std::chrono::hours(LocalNotificationServiceImpl::StartHour), time.GetKind());
}

LocalNotificationServiceImpl::LocalNotificationServiceImpl(IPlayerDataService& playerDataService, IGameEventService&,
                                                           IRouletteService& rouletteService,
                                                           ICurrencyService& currencyService,
                                                           std::function<DateTime()> localClock)
    : playerDataService(playerDataService),
      rouletteService(rouletteService),
      currencyService(currencyService),
      now(std::move(localClock)) {}

void LocalNotificationServiceImpl::Start() {
    DeviceNotificationManager::Initialize();
    RescheduleAll();
}

void LocalNotificationServiceImpl::RescheduleAll() {
    // Each pass makes new random ids, so old reminders have to be cleared here rather than
    // replaced by id.
    DeviceNotificationManager::ClearAllNotifications();
    std::vector<DateTime> taken;
    if (const auto novice = ScheduleNovice()) taken.push_back(novice->FireDateTime);
    if (const auto roulette = ScheduleRoulette()) taken.push_back(roulette->FireDateTime);
    ScheduleDaily(taken);
}

void LocalNotificationServiceImpl::XqApplicationStateRegister_OnApplicationEnteredBackground(bool entered) {
    // Going to the background plans everything afresh from the current state; coming back drops
    // it.
    entered ? RescheduleAll() : DeviceNotificationManager::ClearAllNotifications();
}

DateTime LocalNotificationServiceImpl::GetDayClampedDateTime(DateTime time) {
    // Compares whole hours: 22:59 stays, 23:00 moves to 10:00 the next day, and 3:00 moves to
    // 10:00 the same day.
    const int hour = TimeParts(time.TimeOfDay()).hours;
    if (hour < StartHour) return ReminderMorningOf(time);
    return hour > EndHour ? ReminderMorningOf(time + std::chrono::days(1)) : time;
}

ScheduledLocalNotification LocalNotificationServiceImpl::ScheduleWithDef(const std::string& id,
                                                                         const LocalNotificationDef& definition,
                                                                         DateTime fireDateTime) {
    const DateTime time = GetDayClampedDateTime(fireDateTime);
    // Hands back the moved time, not the requested one, so that RescheduleAll blocks the day on
    // which the reminder is really due.
    return {DeviceNotificationManager::ScheduleLocalNotification(id, definition.Title(), definition.Text(), time, ""),
            time};
}

std::string LocalNotificationServiceImpl::GenerateNotificationId() { return RandomIdentifier(); }

std::optional<ScheduledLocalNotification> LocalNotificationServiceImpl::ScheduleNovice() const {
    constexpr int lastNoviceLevel = 3;
    if (playerDataService.CurrentLevel() > lastNoviceLevel) return std::nullopt;
    return ScheduleWithDef(GenerateNotificationId(), RandomObject(LocalNotificationDefs::Novice),
                           now() + std::chrono::hours(1));
}

std::optional<ScheduledLocalNotification> LocalNotificationServiceImpl::ScheduleRoulette() {
    if (!rouletteService.IsUnlocked()) return std::nullopt;
    // Comes first, so that TimeUntilRefresh is read after the refresh.
    rouletteService.TryRefresh();
    return ScheduleWithDef(GenerateNotificationId(), LocalNotificationDefs::Roulette,
                           now() + rouletteService.TimeUntilRefresh());
}

void LocalNotificationServiceImpl::ScheduleDaily(const std::vector<DateTime>& excluded) const {
    const DateTime first = FirstDailyTime();
    std::vector<LocalNotificationDef> definitions = LocalNotificationDefs::GenerateDaily(currencyService);
    size_t scheduled = 0;
    for (int day = 0; day < DailyDaysRepeat; ++day) {
        const DateTime time = first + std::chrono::days(day * DailyInterval);
        // A blocked day is skipped and not made up for at the end, so fewer than nine reminders
        // may be planned.
        if (std::ranges::find(excluded, time.Day(), &DateTime::Day) != excluded.end()) continue;
        // Counts planned reminders rather than days, so a skipped day uses up no text.
        const size_t next = scheduled++ % definitions.size();
        // A new order for each round: with 5 texts the first five reminders all differ, and the
        // sixth starts the next round.
        if (next == 0) Shuffle(definitions);
        ScheduleWithDef(GenerateNotificationId(), definitions[next], time);
    }
}

// This morning, even when that is past; for a new player, the first morning a whole day after the first launch.
DateTime LocalNotificationServiceImpl::FirstDailyTime() const {
    const DateTime earliest = playerDataService.FirstLaunchDateTime() + std::chrono::days(1);
    const DateTime morning = ReminderMorningOf(std::max(now(), earliest));
    // After a first launch on Monday at 15:00, earliest is Tuesday at 15:00. Tuesday's 10:00 is
    // before that, so the first reminder is due on Wednesday at 10:00.
    return morning < earliest ? morning + std::chrono::days(1) : morning;
}

}  // namespace Tambrel
