#include "attractions/prizes/ShopViewBase.h"

#include "engine/animation/Animator.h"
#include "engine/maths/Random.h"
#include "engine/tweens/Tweens.h"

using namespace Engine;

namespace Kit {

void ShopViewBase::Describe(Describer<ShopViewBase>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ShopViewBase, player, seller, cameraAnchor);
}

void ShopViewBase::OnWake() { playerPlace = player->Pose().LocalPosition(); }

void ShopViewBase::OnEnable() {
    constexpr float walkSeconds = 0.75f;
    player->SetBool("IsWalking", true);
    player->Pose().SetLocalPosition(playerPlace - Vector3(0, 0, 1));
    Tweens::For(player).LocalMoveTo(playerPlace, walkSeconds).Eased(Ease::OutSine).Tagged(this).Then([this] {
        player->SetBool("IsWalking", false);
        TriggerBoth("Welcome");
    });
}

void ShopViewBase::OnDisable() {
    if (player) player->SetBool("IsWalking", false);
    StopAllRoutines();
    Tweens::Kill(this);
}

void ShopViewBase::TriggerBoth(const char* trigger) {
    player->SetTrigger(trigger);
    seller->SetTrigger(trigger);
    ResetVariance();
}

void ShopViewBase::ResetVariance() {
    StopAllRoutines();
    StartRoutine(LaunchVarianceAnimation(player, 8, 11));
    StartRoutine(LaunchVarianceAnimation(seller, 5, 8));
}

Routine ShopViewBase::LaunchVarianceAnimation(Ref<Animator> animator, float cooldownMin, float cooldownMax) {
    for (;;) {
        co_await WaitSeconds(Random::Shared().Float(cooldownMin, cooldownMax));
        animator->SetTrigger("Variance");
    }
}

}  // namespace Kit
