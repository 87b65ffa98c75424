#include "game/level/ResultService.h"

#include "engine/maths/Random.h"
#include "engine/text/Format.h"
#include "framework/diagnostics/CustomDebug.h"
#include "game/level/LevelController.h"
#include "game/shooting/targets/TargetDef.h"
#include "services/abtests/AbTestData.h"
#include "services/data/DataHub.h"
#include "services/data/JudgesData.h"
#include "services/data/levels/LevelDataInterfaces.h"
#include "services/events/GameEvents.h"
#include "services/levels/ILevelService.h"
#include "services/player/ICurrencyService.h"
#include "services/player/IPlayerDataService.h"
#include "services/rewards/WonLevel.h"
#include "services/scoring/LevelScore.h"

#include <algorithm>
#include <numeric>

using namespace Engine;

namespace Tambrel {

ResultService::ResultService(ILevelService& levels, ICurrencyService& currency, IGameEventService& events,
                             IPlayerDataService& player)
    : levels(levels), currency(currency), player(player) {
    subscriptions.Add(events.GrindEvents.GrindFinished, {this, &ResultService::CountGrind});
    subscriptions.Add(events.ShootEvents.AimFinished, {this, &ResultService::CountAim});
    subscriptions.Add(events.ShootEvents.TargetDestroyed, {this, &ResultService::CollectKey});
    subscriptions.Add(events.ShootEvents.ShootFinished, {this, &ResultService::FinishSingleShot});
    subscriptions.Add(events.MinigunEvents.OnFinish, {this, &ResultService::Win});
    subscriptions.Add(events.BossEvents.LevelWon, {this, &ResultService::Win});
    subscriptions.Add(events.BossEvents.LevelLost, {this, &ResultService::Lose});
}

int ResultService::JudgesCount() const { return DataHub::Judges().JudgesCount; }

void ResultService::Reset() {
    originalScore = 0;
    judgesScores.clear();
    grindProgress.clear();
    aims.clear();
}

void ResultService::CountGrind(const GrindFinishEventInfo& info) {
    CustomDebug::Log(Format("GrindFinished = {0}", info.CorrectProgress));
    grindProgress.push_back(info.CorrectProgress);
}

void ResultService::CountAim(const AimFinishEventInfo& info) {
    // A minigun fires the same toy many times.
    const float ground = grindProgress.empty() ? 0 : grindProgress[std::min(aims.size(), grindProgress.size() - 1)];
    aims.push_back(info.AimZone);
    ScoreAim(info.AimZone, ground);
}

void ResultService::ScoreAim(AimZone zone, float ground) {
    originalScore = LevelScore::OfAim(ground, levels.GetLevelInfo().LevelData()->AimProgress(zone));

    const JudgesData& judges = DataHub::Judges();
    Random& random = Random::Shared();
    for (int i = 0; i < judges.JudgesCount; ++i) {
        const float chance = random.Unit(), direction = random.Unit();
        judgesScores.push_back(LevelScore::OfJudge(originalScore, static_cast<int>(judges.Reactions.size()) - 1,
                                                   judges.UpDownGradeJudgeReactionChance, chance, direction));
    }
}

void ResultService::CollectKey(const ShootGrindableHitInfo& info) {
    const int keys = info.TargetDef->KeysReward();
    if (keys == 0) return;
    keysReward += keys;
    currency.EarnKeys(keys);
    player.WriteKeyEarnLatestLevel();
}

void ResultService::FinishSingleShot(const ShootFinishEventInfo&) {
    if (levels.GetLevelInfo().LevelData()->EndsWithFirstShot()) Win();
}

void ResultService::GiveRewards(bool isWin) {
    const int judges = std::accumulate(judgesScores.begin(), judgesScores.end(), 0);
    const auto level = levels.GetLevelInfo().LevelData();
    starsReward = isWin ? LevelScore::StarsFor(level->LevelProgress(grindProgress, aims), judges) : 0;
    ticketsReward = starsReward * (AbTestData::Instance().levelRewardTickets / MaxStars);
    if (isWin) {
        const LevelController* active = levels.ActiveLevel();
        WonLevel::Note(ticketsReward, active ? active->TrophyType() : TrophyType::None);
    }
    currency.EarnStars(starsReward);
    currency.EarnHammers(starsReward);
}

}  // namespace Tambrel
