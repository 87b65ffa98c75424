#pragma once
#include "engine/core/Errors.h"
#include "engine/core/Log.h"

namespace Host {

// For what native code or the Java side calls: neither can handle an error of ours, so that is logged.
template <class Call>
void CallFromOutside(const Call& call) noexcept {
    try {
        call();
    } catch (...) {
        Engine::Log::Error("A callback failed: " + Engine::MessageOf(std::current_exception()));
    }
}

}  // namespace Host
