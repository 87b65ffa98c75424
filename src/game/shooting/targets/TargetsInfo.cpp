#include "game/shooting/targets/TargetsInfo.h"

#include "game/level/LevelController.h"
#include "game/level/modes/ModeController.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

TargetsInfo TargetsInfo::CreateFromLevel(const LevelController& level) {
    return level.ModeController().TargetsFactory().CreateTargets();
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
