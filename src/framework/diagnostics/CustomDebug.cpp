#include "framework/diagnostics/CustomDebug.h"

#include "engine/core/Log.h"
#include "framework/diagnostics/BuildInfo.h"

#include <atomic>

namespace Tambrel {

static std::atomic<bool> isEnabled = BuildInfo::IsDebugBuild;

bool CustomDebug::IsEnabled() { return isEnabled; }
void CustomDebug::SetEnabled(bool enabled) { isEnabled = enabled; }

void CustomDebug::Log(std::string_view text, const Engine::Object* about) {
    if (isEnabled) Engine::Log::Info(text, about);
}
void CustomDebug::LogWarning(std::string_view text, const Engine::Object* about) {
    if (isEnabled) Engine::Log::Warning(text, about);
}
void CustomDebug::LogError(std::string_view text, const Engine::Object* about) {
    if (isEnabled) Engine::Log::Error(text, about);
}

}  // namespace Tambrel
