#pragma once
#include "engine/text/Format.h"
#include "framework/diagnostics/BuildInfo.h"

#include <string_view>

namespace Engine {
class Object;
}

namespace Tambrel {

// What developers want to see and players pay for: silent in the builds that players get. What must be heard in every
// build goes to Engine::Log.
class CustomDebug {
public:
    static constexpr bool Enable = BuildInfo::IsDebugBuild;  // ask before building a costly message
    static constexpr const char* DEFINE_DEBUG = "DEBUG_TARGET";

    static void Log(std::string_view text, const Engine::Object* about = nullptr);
    static void LogWarning(std::string_view text, const Engine::Object* about = nullptr);
    static void LogError(std::string_view text, const Engine::Object* about = nullptr);

    // With the patterns of Engine::Format: LogFormat("progress = {0}", progress).
    static void LogFormat(std::string_view format, const auto&... values) {
        if (Enable) Log(Engine::Format(format, values...));
    }
    static void LogWarningFormat(std::string_view format, const auto&... values) {
        if (Enable) LogWarning(Engine::Format(format, values...));
    }
    static void LogErrorFormat(std::string_view format, const auto&... values) {
        if (Enable) LogError(Engine::Format(format, values...));
    }
};

}  // namespace Tambrel
