#pragma once
#include <memory>

namespace Tambrel {

class IBossLevelData;
class ILevelData;
class ITargetsInfoFactory;
class LevelAnchors;
class MinigunLevelAssetData;
class MinigunTargetsMoveController;

// The row of targets that fits a level.
namespace TargetsFactories {

std::unique_ptr<ITargetsInfoFactory> ForSingleShot(const ILevelData& level);  // straight, mortar or curves
std::unique_ptr<ITargetsInfoFactory> ForMinigun(const MinigunLevelAssetData& level, MinigunTargetsMoveController& belt);
std::unique_ptr<ITargetsInfoFactory> ForBoss(const IBossLevelData& level, LevelAnchors& anchors);

}  // namespace TargetsFactories

}  // namespace Tambrel
