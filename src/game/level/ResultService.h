#pragma once
#include "engine/core/Subscriptions.h"
#include "services/scoring/IResultService.h"
#include "services/scoring/LevelScore.h"

namespace Tambrel {

class ICurrencyService;
class IGameEventService;
class ILevelService;
class IPlayerDataService;
struct AimFinishEventInfo;
struct GrindFinishEventInfo;
struct ShootFinishEventInfo;
struct ShootGrindableHitInfo;

// Follows a level from its first toy to its last shot: what all of it is worth.
class ResultService final : public IResultService {
public:
    ResultService(ILevelService& levels, ICurrencyService& currency, IGameEventService& events,
                  IPlayerDataService& player);

    int OriginalScore() const override { return originalScore; }
    int JudgesCount() const override;
    const std::vector<int>& JudgesScores() const override { return judgesScores; }
    int TotalTicketsReward() const override { return ticketsReward; }
    int StarsReward() const override { return starsReward; }
    int HammersReward() const override { return starsReward; }
    int KeysReward() const override { return keysReward; }
    void Reset() override;

private:
    static constexpr int MaxStars = 3;

    void CountGrind(const GrindFinishEventInfo& info);
    void CountAim(const AimFinishEventInfo& info);
    void ScoreAim(AimZone zone, float ground);
    void CollectKey(const ShootGrindableHitInfo& info);
    void FinishSingleShot(const ShootFinishEventInfo&);
    void Win() { GiveRewards(true); }
    void Lose() { GiveRewards(false); }
    void GiveRewards(bool isWin);

    ILevelService& levels;
    ICurrencyService& currency;
    IPlayerDataService& player;
    Engine::Subscriptions subscriptions;

    // Of this level, in order. Toys are shot in the order in which they were ground.
    std::vector<float> grindProgress;
    std::vector<AimZone> aims;

    int originalScore = 0;
    std::vector<int> judgesScores;
    int ticketsReward = 0, starsReward = 0, keysReward = 0;
};

}  // namespace Tambrel
