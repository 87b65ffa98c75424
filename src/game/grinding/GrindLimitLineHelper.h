#pragma once
#include "services/inventory/GrindableType.h"

namespace Engine {
class Material;
class SceneObject;
}  // namespace Engine

// Switches the limit line of the toys' shader, and the blinking above it.
namespace Tambrel::GrindLimitLineHelper {

inline constexpr const char* LimitZone = "F_LIMIT_ZONE";
inline constexpr const char* LimitZoneUpperBlink = "F_LIMIT_ZONE_UPPER_BLINK";

Engine::Material& SetActive(Engine::Material& material, bool isActive);
void SetActive(const Engine::SceneObject& object, bool isActive);  // on all that is drawn there and below

// How the line looks from now on. Only the toy that is being ground shows it.
void SetupGlobalData(GrindableType type);

}  // namespace Tambrel::GrindLimitLineHelper
