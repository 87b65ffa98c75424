#include "game/grinding/crow/CrowGrindAnimations.h"

using namespace Engine;

namespace Tambrel {

void CrowAnimationInfo::Describe(Describer<CrowAnimationInfo>& type) {
    ENGINE_FIELDS(CrowAnimationInfo, start, startToLandTime, jumpToFlyTime, end, landToEndTime);
}

void CrowGrindAnimations::Describe(Describer<CrowGrindAnimations>& type) {
    ENGINE_FIELDS(CrowGrindAnimations, grindableAnimations, grinderTopAnimations, grinderBottomAnimations);
}

}  // namespace Tambrel
