/*
 * Passes messages to the engine's log at the matching level, together with the object they are
 * about, if Enable is set, which is decided when the program is compiled.
 */
#include "framework/diagnostics/CustomDebug.h"

#include "engine/core/Log.h"

namespace Tambrel {

void CustomDebug::Log(std::string_view text, const Engine::Object* about) {
    if (Enable) Engine::Log::Info(text, about);
}
void CustomDebug::LogWarning(std::string_view text, const Engine::Object* about) {
    if (Enable) Engine::Log::Warning(text, about);
}
void CustomDebug::LogError(std::string_view text, const Engine::Object* about) {
    if (Enable) Engine::Log::Error(text, about);
}

}  // namespace Tambrel
