#pragma once
#include "game/level/LevelFinisher.h"
#include "game/level/modes/GrindableInCannonMotion.h"
#include "game/level/modes/ModeController.h"
#include "game/shooting/targets/TargetsInfo.h"

namespace Tambrel {

class GrindableRoot;
class GrindablesRack;
class IBossLevelData;
class IGameEventService;
struct BossExtraTryResult;
struct TargetApproachingInfo;

// Grind several toys, then shoot them one after the other at a boss. Whoever runs out of them may be offered one more.
class BossModeController final : public ModeController {
public:
    static void Describe(Engine::Describer<BossModeController>& type) { type.Base<ModeController>(); }

    void Initialize(const IBossLevelData& bossData);  // once; the first toy is there afterwards. The data stays theirs

    const IBossLevelData& LevelData() const { return *levelData; }
    ITargetsInfoFactory& TargetsFactory() const override { return *targetsFactory; }
    bool HasAnotherToy() const override;
    bool IsWon() const override { return isTargetDestroyed; }

    int GetGrindablesCount() const;  // to be ground, without the extra one
    int GetFinishedGrindablesCount() const { return static_cast<int>(grindables.size()); }
    int GetNotLaunchedGrindablesCount() const { return GetFinishedGrindablesCount() - launchingIndex; }
    // Each shot aims at a part of the boss of its own, in an order made by chance.
    float GetLaunchingShootingSectorAngleDeg() const;
    bool IsTargetDestroyed() const { return isTargetDestroyed; }
    bool WasExtraTryUsed() const { return wasExtraTryUsed; }

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;

    void CreateRack();
    void DropRack();
    void CreateShootingSectorsAnglesDeg();

    void TellFirstGrind();
    void PutGrindableIntoRack();
    void ActivateGrindableIfNeeded();
    void LoadGrindableToCannonIfNeeded();
    void GoToShooting();
    void SlowDownBeforeTheEnd(const TargetApproachingInfo& info);

    void OfferExtraTry();
    void TakeExtraTryResponse(const BossExtraTryResult& result);
    void WinLevel();
    void LoseLevel();

    IGameEventService* events = nullptr;
    Engine::Subscription firstTouch;  // lets the rack drop in
    GrindableInCannonMotion cannonMotion;
    SlowMotionHelper slowMotion;
    LevelFinisher finisher;

    const IBossLevelData* levelData = nullptr;
    std::unique_ptr<ITargetsInfoFactory> targetsFactory;
    Engine::Ref<GrindablesRack> rack;
    std::vector<Engine::Ref<GrindableRoot>> grindables;  // the ground ones, in order
    std::vector<float> shootingSectorsAnglesDeg;         // one for each shot
    int launchingIndex = 0;
    bool isTargetDestroyed = false;
    bool wasExtraTryUsed = false;
};

}  // namespace Tambrel
