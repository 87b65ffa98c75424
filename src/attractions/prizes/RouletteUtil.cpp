#include "attractions/prizes/RouletteUtil.h"

#include "engine/scene/SceneObject.h"
#include "engine/text/Format.h"

#include <algorithm>

using namespace Engine;

namespace Kit::RouletteUtil {

void SetObjectActive(SceneObject& object, bool active) {
    if (object.IsActiveSelf() != active) object.SetActive(active);
}

std::string ToTotalHHMMSS(TimeSpan span, std::string_view mask) {
    const TimeParts parts(std::max(span, TimeSpan()));
    return Format(mask, parts.days * 24 + parts.hours, parts.minutes, parts.seconds);
}

}  // namespace Kit::RouletteUtil
