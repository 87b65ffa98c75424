#pragma once
#include <string_view>

namespace Engine {
class Object;
}

namespace Tambrel {

// What developers want to see and players pay for: silent in the builds that players get. What must be heard in every
// build goes to Engine::Log.
class CustomDebug {
public:
    static void Log(std::string_view text, const Engine::Object* about = nullptr);
    static void LogWarning(std::string_view text, const Engine::Object* about = nullptr);
    static void LogError(std::string_view text, const Engine::Object* about = nullptr);
};

}  // namespace Tambrel
