#include "game/shooting/targets/TargetsInfo.h"

#include "game/level/LevelController.h"
#include "game/level/modes/BossModeController.h"
#include "game/level/modes/MinigunShotModeController.h"
#include "game/level/modes/SingleShotModeController.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

TargetsInfo TargetsInfo::CreateFromLevel(const LevelController& level) {
    if (const auto* single = level.SingleShotModeController()) {
        return single->SingleGrindModeController().TargetsFactory().CreateTargets();
    }
    if (const auto* boss = level.BossModeController()) return boss->TargetsFactory().CreateTargets();
    if (const auto* minigun = level.MinigunShotModeController()) {
        return minigun->SingleGrindModeController().TargetsFactory().CreateTargets();
    }
    throw InvalidOperation(level.Name() + " is played in no way that has targets.");
}

bool TargetsInfo::MakeNext() const {
    if (targets.size() == count) return false;
    targets.emplace_back(&make(targets.size()));
    return true;
}

const std::vector<Ref<TargetDef>>& TargetsInfo::Targets() const {
    while (MakeNext()) {
    }
    return targets;
}

TargetDef* TargetsInfo::GetTargetById(int index) const {
    const auto found = std::ranges::find_if(Targets(), [&](const auto& t) { return t && t->Index() == index; });
    return found == targets.end() ? nullptr : found->Get();
}

}  // namespace Tambrel
