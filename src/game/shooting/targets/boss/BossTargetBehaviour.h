#pragma once
#include "game/shooting/targets/behaviours/TargetBehaviour.h"

namespace Tambrel {

// Shots stick in a boss until it bursts. Then each flies off with the piece that it is in.
class BossTargetBehaviour final : public TargetBehaviour {
public:
    static void Describe(Engine::Describer<BossTargetBehaviour>& type);

private:
    void OnTargetDamaged(const ShootGrindableHitInfo& hit) override;
    void OnTargetDestroyed(const ShootGrindableHitInfo&) override;
    void ReParentCannonShots(Engine::Transform& pieces);

    // Set in the template
    float force = 12;  // that drives the pieces apart
    float radius = 8;  // up to where they feel it
};

}  // namespace Tambrel
