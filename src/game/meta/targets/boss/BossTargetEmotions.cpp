/*
 * Switches the boss's faces: the losing face replaces the idle one when the level is lost, and
 * both go when the target is destroyed.
 */
#include "game/meta/targets/boss/BossTargetEmotions.h"

#include "engine/scene/SceneObject.h"
#include "game/services/ServicesHub.h"
#include "game/services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

void BossTargetEmotions::Describe(Describer<BossTargetEmotions>& type) {
    type.Base<TargetBehaviour>();
    type.Field("idleFace", &BossTargetEmotions::idleFace);
    type.Field("playerLoseFace", &BossTargetEmotions::playerLoseFace);
}
ENGINE_REGISTER(BossTargetEmotions);

void BossTargetEmotions::OnWake() { playerLoseFace->SetActive(false); }

void BossTargetEmotions::OnEnable() {
    TargetBehaviour::OnEnable();
    // The callback captures this, so the subscription lasts only while the component is enabled
    // and OnDisable has to end it.
    levelLost = ServicesHub::Instance().GameEventService().BossEvents.LevelLost.Subscribe([this] {
        idleFace->SetActive(false);
        playerLoseFace->SetActive(true);
    });
}

void BossTargetEmotions::OnDisable() {
    TargetBehaviour::OnDisable();
    levelLost.End();
}

void BossTargetEmotions::OnTargetDestroyed(const ShootGrindableHitInfo&) {
    // Hides both, since the level may or may not have been lost before.
    idleFace->SetActive(false);
    playerLoseFace->SetActive(false);
}

}  // namespace Tambrel
