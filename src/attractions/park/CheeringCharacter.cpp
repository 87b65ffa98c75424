/*
 * Triggers random cheers on the animator below a visitor, and tells whether the visitor belongs to
 * a given item's group.
 */
#include "attractions/park/CheeringCharacter.h"

#include "attractions/park/ItemGroupBase.h"
#include "engine/animation/Animator.h"
#include "engine/core/Run.h"
#include "framework/RandomPicks.h"

using namespace Engine;

namespace Kit {

void CheeringCharacter::OnWake() { characterAnimator = GetBelow<Animator>(); }

void CheeringCharacter::PlayRandomPositive() {
    // Static, so all visitors share the latest cheer.
    static PerRun<const char*> latestPositive;
    std::vector<const char*> others(PositiveReactions.begin(), PositiveReactions.end());
    // Compares pointers, not text, which works because picks come from the same array. Two of
    // three remain.
    std::erase(others, *latestPositive);
    *latestPositive = Tambrel::RandomObject(others);
    characterAnimator->SetTrigger(*latestPositive);
}

bool CheeringCharacter::DoesParentItemGroupMatch(const std::string& itemId) const {
    const auto* group = GetAbove<ItemGroupBase>();
    return group && group->ItemId() == itemId;
}

}  // namespace Kit
