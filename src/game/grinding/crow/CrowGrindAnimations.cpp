#include "game/grinding/crow/CrowGrindAnimations.h"

using namespace Engine;

namespace Tambrel {

void CrowAnimationInfo::Describe(Describer<CrowAnimationInfo>& type) {
    type.Field("start", &CrowAnimationInfo::start);
    type.Field("startToLandTime", &CrowAnimationInfo::startToLandTime);
    type.Field("jumpToFlyTime", &CrowAnimationInfo::jumpToFlyTime);
    type.Field("end", &CrowAnimationInfo::end);
    type.Field("landToEndTime", &CrowAnimationInfo::landToEndTime);
}

void CrowGrindAnimations::Describe(Describer<CrowGrindAnimations>& type) {
    type.Field("grindableAnimations", &CrowGrindAnimations::grindableAnimations);
    type.Field("grinderTopAnimations", &CrowGrindAnimations::grinderTopAnimations);
    type.Field("grinderBottomAnimations", &CrowGrindAnimations::grinderBottomAnimations);
}

}  // namespace Tambrel
