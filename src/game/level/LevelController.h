#pragma once
#include "engine/scene/Component.h"
#include "services/levels/LevelInfo.h"
#include "services/rewards/ITrophiesService.h"

#include <memory>

namespace Tambrel {

class BossAnchors;
class BossModeController;
class GrindableAssetData;
class GrindingController;
class ILevelData;
class JudgesController;
class LevelAnchors;
class MinigunShotModeController;
class ModeController;
class ShootingGalleryController;
class SingleShotModeController;

// The level that is being played. The level service puts it on the root of the level's place, and it adds what the kind
// of level needs. All of that goes with the level.
class LevelController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<LevelController>& type) { type.Base<Component>(); }

    // Once, when it is the active level already. The first toy is there afterwards.
    void Initialize(const Tambrel::LevelInfo& info);

    // The level order's, unless it names none.
    static ShootingGalleryCameraMode ResolveStartShootingGalleryCameraMode(
        ShootingGalleryCameraMode levelDataCameraMode, const Tambrel::LevelInfo& info);

    const Tambrel::LevelInfo& LevelInfo() const { return levelInfo; }
    const ILevelData& LevelData() const { return *levelData; }  // there as long as the level
    Tambrel::TrophyType TrophyType() const { return trophyType; }
    // From where the player sees the first shot.
    ShootingGalleryCameraMode StartShootingGalleryCameraMode() const { return startShootingGalleryCameraMode; }

    Tambrel::GrindingController& GrindingController() const { return *grindingController; }
    Tambrel::ShootingGalleryController& ShootingGalleryController() const { return *shootingGalleryController; }
    Tambrel::JudgesController* JudgesController() const { return judgesController.Get(); }  // null: nobody judges

    Tambrel::ModeController& ModeController() const;
    // The same one, or null when the level is played in another way.
    Tambrel::SingleShotModeController* SingleShotModeController() const;
    Tambrel::BossModeController* BossModeController() const;
    Tambrel::MinigunShotModeController* MinigunShotModeController() const;

    LevelAnchors& GetAnchors() const;
    BossAnchors& GetBossAnchors() const;
    std::shared_ptr<const GrindableAssetData> GetGrindableData() const;  // of the toy that is being ground

private:
    void AddMode();
    void AddJudges();

    Tambrel::LevelInfo levelInfo;
    std::shared_ptr<const ILevelData> levelData;
    Tambrel::TrophyType trophyType = Tambrel::TrophyType::None;
    ShootingGalleryCameraMode startShootingGalleryCameraMode = ShootingGalleryCameraMode::None;
    Engine::Ref<Tambrel::GrindingController> grindingController;
    Engine::Ref<Tambrel::ShootingGalleryController> shootingGalleryController;
    Engine::Ref<Tambrel::JudgesController> judgesController;
};

}  // namespace Tambrel
