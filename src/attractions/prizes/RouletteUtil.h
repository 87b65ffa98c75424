#pragma once
#include "engine/core/DateTime.h"

#include <string>
#include <string_view>

namespace Engine {
class SceneObject;
}

namespace Kit::RouletteUtil {

void SetObjectActive(Engine::SceneObject& object, bool active);

// The mask gets whole hours, also beyond 24, then minutes and seconds: all 0 once the time is over.
std::string ToTotalHHMMSS(Engine::TimeSpan span, std::string_view mask);

}  // namespace Kit::RouletteUtil
