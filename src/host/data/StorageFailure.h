#pragma once
#include "engine/core/Errors.h"
#include "engine/core/Log.h"

namespace Host {

// Inside a catch: logs what didn't work, and below it the error that was caught.
inline void LogStorageFailure(std::string_view what) {
    Engine::Log::Error(what);
    Engine::Log::Error(Engine::MessageOf(std::current_exception()));
}

}  // namespace Host
