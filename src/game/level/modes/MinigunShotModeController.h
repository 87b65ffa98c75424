#pragma once
#include "game/level/LevelFinisher.h"
#include "game/level/modes/MinigunShotsPool.h"
#include "game/level/modes/ModeController.h"
#include "game/level/modes/SingleGrindModeController.h"

#include <optional>

namespace Tambrel {

class MinigunLevelAssetData;
class MinigunTargetsMoveController;

// Grind one toy, then hold the finger down: copies of it fly at a moving row until enough targets are broken.
class MinigunShotModeController final : public ModeController {
public:
    static void Describe(Engine::Describer<MinigunShotModeController>& type) { type.Base<ModeController>(); }

    // Once; the toy is there afterwards. The data stays the caller's.
    void Initialize(const MinigunLevelAssetData& levelData, MinigunTargetsMoveController& belt);

    int TargetsDestroyed() const { return targetsDestroyed; }
    int TargetsNeedDestroy() const;
    int NumberShots() const { return numberShots; }
    const Tambrel::SingleGrindModeController& SingleGrindModeController() const { return *singleGrind; }
    ITargetsInfoFactory& TargetsFactory() const override { return SingleGrindModeController().TargetsFactory(); }

private:
    void OnEnable() override;
    void OnDisable() override;
    void OnUpdate() override;

    void LoadFirstShot();
    void LoadNextShot();
    void SetShooting(bool shooting);
    void Shoot();
    void CountTarget();

    static constexpr float SecondsBetweenShots = 1;

    std::optional<Tambrel::SingleGrindModeController> singleGrind;
    LevelFinisher finisher;
    const MinigunLevelAssetData* levelData = nullptr;
    std::optional<MinigunShotsPool> shotsPool;  // once the toy is in the cannon

    bool isShooting = false;
    float timerPauseShoot = 0;  // seconds until the next shot
    int targetsDestroyed = 0;
    int numberShots = 0;
};

}  // namespace Tambrel
