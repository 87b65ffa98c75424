#pragma once
#include "engine/core/DateTime.h"
#include "game/notifications/LocalNotificationDefs.h"
#include "services/notifications/ILocalNotificationsService.h"

#include <functional>

namespace Tambrel {

class IGameEventService;
class IPlayerDataService;
class IRouletteService;

struct ScheduledLocalNotification {
    std::string Id;  // the phone's number for it
    Engine::DateTime FireDateTime;
};

// A reminder after an hour for beginners, one when the roulette's free spin is back, and one on each of nine days that
// have neither. None comes at night. All times are local.
class LocalNotificationServiceImpl final : public ILocalNotificationsService {
public:
    static constexpr int StartHour = 10, EndHour = 22;  // the last one counts whole
    static constexpr int DailyDaysRepeat = 9, DailyInterval = 1;

    LocalNotificationServiceImpl(IPlayerDataService& playerDataService, IGameEventService& gameEventService,
                                 IRouletteService& rouletteService, ICurrencyService& currencyService,
                                 std::function<Engine::DateTime()> localClock = &Engine::DateTime::Now);

    void Start() override;
    void RescheduleAll();
    // For a game that wants reminders only while it is in the background. On the main thread.
    void XqApplicationStateRegister_OnApplicationEnteredBackground(bool entered);

    static Engine::DateTime GetDayClampedDateTime(Engine::DateTime time);  // from the night to the next morning
    static ScheduledLocalNotification ScheduleWithDef(const std::string& id, const LocalNotificationDef& definition,
                                                      Engine::DateTime fireDateTime);
    static std::string GenerateNotificationId();

private:
    std::optional<ScheduledLocalNotification> ScheduleNovice() const;
    std::optional<ScheduledLocalNotification> ScheduleRoulette();
    void ScheduleDaily(const std::vector<Engine::DateTime>& excluded) const;
    Engine::DateTime FirstDailyTime() const;

    IPlayerDataService& playerDataService;
    IRouletteService& rouletteService;
    ICurrencyService& currencyService;
    std::function<Engine::DateTime()> now;
};

}  // namespace Tambrel
