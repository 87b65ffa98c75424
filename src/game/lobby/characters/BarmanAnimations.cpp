#include "game/lobby/characters/BarmanAnimations.h"

#include "engine/animation/Animator.h"
#include "services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

void BarmanAnimations::Describe(Describer<BarmanAnimations>& type) {
    type.Base<LobbyListener>();
    ENGINE_FIELDS(BarmanAnimations, barmanAnimator);
}
ENGINE_REGISTER(BarmanAnimations);

void BarmanAnimations::Listen(LobbyEvents& events) {
    barmanAnimator->SetTrigger("Idle");
    subscriptions.Add(events.ItemShowedAfterUnlock, [this](const std::string&) { Cheer(); });
    subscriptions.Add(events.NewTrophyFlightStarted, {this, &BarmanAnimations::Cheer});
}

void BarmanAnimations::Cheer() { barmanAnimator->SetTrigger("ItemUnlocked"); }

}  // namespace Tambrel
