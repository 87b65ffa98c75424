#pragma once
#include "engine/drawing/Renderable.h"
#include "engine/meshes/Mesh.h"
#include "game/shooting/targets/behaviours/TargetBehaviour.h"

namespace Tambrel {

// The face of a boss: it gloats when the player has lost.
class BossTargetEmotions final : public TargetBehaviour {
public:
    static void Describe(Engine::Describer<BossTargetEmotions>& type);

private:
    void OnWake() override;
    void OnEnable() override;
    void OnTargetDestroyed(const ShootGrindableHitInfo&) override;

    // Set in the template
    Engine::Ref<Engine::Renderable> emotionsRenderer;
    std::shared_ptr<Engine::Material> idleMaterial, playerLoseMaterial;
    std::shared_ptr<const Engine::Mesh> playerLoseMesh;  // for a face that is modelled, not painted
};

}  // namespace Tambrel
