#pragma once
#include "game/shooting/targets/behaviours/TargetBehaviour.h"
#include "services/assets/Paths.h"
#include "services/scoring/LevelScore.h"

namespace Tambrel {

// What flies about when a boss lands, is hit and bursts, and the dents that shots leave.
class BossTargetVfx final : public TargetBehaviour {
public:
    static void Describe(Engine::Describer<BossTargetVfx>& type);

    static Paths::Vfx::Boss::DecalSize GetDecalSize(AimZone zone);

private:
    void OnEnable() override;
    void OnTargetDamaged(const ShootGrindableHitInfo& hit) override;
    void OnTargetDestroyed(const ShootGrindableHitInfo& hit) override;

    void ShowLanding();
    // False when it isn't known where the shot hit.
    bool TrySpawnTargetHitVfx(const ShootGrindableHitInfo& hit, const std::string& path);

    Engine::Ref<Engine::Transform> fallDownVfxAnchor;      // set in the template
    std::vector<Engine::Ref<Engine::SceneObject>> decals;  // until it bursts
    AimZone shootingAimZone = AimZone::None;
};

}  // namespace Tambrel
