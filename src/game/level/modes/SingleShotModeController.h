#pragma once
#include "game/level/LevelFinisher.h"
#include "game/level/modes/ModeController.h"
#include "game/level/modes/SingleGrindModeController.h"

#include <optional>

namespace Tambrel {

struct ShootFinishEventInfo;
struct ShootGrindableHitInfo;

// Grind one toy, shoot it once: how most levels are played.
class SingleShotModeController final : public ModeController {
public:
    static void Describe(Engine::Describer<SingleShotModeController>& type) { type.Base<ModeController>(); }

    void Initialize(const ILevelData& levelData);  // once; the toy is there afterwards

    const Tambrel::SingleGrindModeController& SingleGrindModeController() const { return *singleGrind; }
    ITargetsInfoFactory& TargetsFactory() const override { return SingleGrindModeController().TargetsFactory(); }

private:
    void OnEnable() override;
    void OnDisable() override;

    void LoadCannon();
    void SlowDownBeforeTheEnd(const ShootGrindableHitInfo& hit);
    void FinishLevel(const ShootFinishEventInfo& shot);

    std::optional<Tambrel::SingleGrindModeController> singleGrind;
    SlowMotionHelper slowMotion;
    LevelFinisher finisher;
};

}  // namespace Tambrel
