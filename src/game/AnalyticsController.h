#pragma once
#include "analytics/events/CommonEvents.h"
#include "engine/scene/Component.h"
#include "game/GameStateType.h"

namespace Tambrel {

class GameManager;
class IGameEventService;
class ILevelService;
class IPlayerDataService;
class ITimeService;
struct BossExtraTryResult;

// Reports when a level starts, how and after how long it ends, and milestones of levels finished since the launch.
class AnalyticsController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<AnalyticsController>& type);

private:
    void OnWake() override;
    void OnEnable() override;

    void GameManager_OnGameStateWillChange(GameManager& sender, GameStateType newState);
    void TakeExtraTryResponse(const BossExtraTryResult& result);
    void SendLevelStart(int level);
    void SendLevelFinish();

    IPlayerDataService* playerDataService = nullptr;
    ITimeService* timeService = nullptr;
    ILevelService* levelService = nullptr;
    IGameEventService* gameEvents = nullptr;

    std::optional<float> levelStartTime;  // game time; none between two levels
    Analytics::LevelResult bossLevelResult = Analytics::LevelResult::Complete;
    bool bossExtraTry = false;  // grinding again is still the same level
    int matchcounts = 0;
};

}  // namespace Tambrel
