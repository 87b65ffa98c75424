#pragma once
#include "game/shooting/targets/TargetsInfo.h"

namespace Tambrel {

class IBossLevelData;
class LevelAnchors;

// One big target.
class BossModeTargetsFactory final : public ITargetsInfoFactory {
public:
    BossModeTargetsFactory(const IBossLevelData& data, LevelAnchors& anchors) : data(data), anchors(anchors) {}

    TargetsInfo CreateTargets() override;

private:
    const IBossLevelData& data;  // both are the level's
    LevelAnchors& anchors;
};

}  // namespace Tambrel
