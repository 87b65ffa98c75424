#include "game/shooting/targets/TargetsFactories.h"

#include "game/shooting/targets/generation/TargetRows.h"
#include "services/data/levels/LevelDataInterfaces.h"

namespace Tambrel {

std::unique_ptr<ITargetsInfoFactory> TargetsFactories::ForSingleShot(const ILevelData& level) {
    switch (level.LevelType()) {
        case LevelType::Mortar: return std::make_unique<MortarTargetsFactory>();
        case LevelType::ShotCurves:
            return std::make_unique<ShotCurveTargetsFactory>(dynamic_cast<const IShotCurvesProvider&>(level));
        default:
            return std::make_unique<StraightLineTargetsFactory>(
                dynamic_cast<const ITargetsSequenceDataProvider&>(level).TargetsSequenceLevelData());
    }
}

std::unique_ptr<ITargetsInfoFactory> TargetsFactories::ForMinigun(const MinigunLevelAssetData& level,
                                                                  MinigunTargetsMoveController& belt) {
    return std::make_unique<MinigunTargetsFactory>(level, belt);
}

std::unique_ptr<ITargetsInfoFactory> TargetsFactories::ForBoss(const IBossLevelData& level, LevelAnchors& anchors) {
    return std::make_unique<BossModeTargetsFactory>(level, anchors);
}

}  // namespace Tambrel
