#pragma once
#include "game/shooting/targets/TargetsInfo.h"

namespace Tambrel {

class MinigunLevelAssetData;
class MinigunTargetsMoveController;

// Any targets of the place, on a belt that moves past the cannon.
class MinigunTargetsFactory final : public ITargetsInfoFactory {
public:
    MinigunTargetsFactory(const MinigunLevelAssetData& data, MinigunTargetsMoveController& belt)
        : data(data), belt(belt) {}

    TargetsInfo CreateTargets() override;

private:
    const MinigunLevelAssetData& data;  // both are the level's
    MinigunTargetsMoveController& belt;
};

}  // namespace Tambrel
