#pragma once
#include "engine/loop/Runtime.h"
#include "engine/web/WebRequest.h"

#include <chrono>
#include <functional>
#include <thread>

// Runs frames until something has happened that depends on another thread or a server; false when it never does.
// While a web request is under way the game's clock runs no faster than the real one, so no time-out comes early.
inline bool StepUntil(Engine::Runtime& runtime, const std::function<bool()>& hasHappened) {
    using namespace std::chrono;
    const auto end = steady_clock::now() + seconds(60);
    while (!hasHappened()) {
        if (steady_clock::now() > end) return false;
        if (Engine::WebRequest::IsAnyUnderWay()) {
            std::this_thread::sleep_for(milliseconds(1));
            runtime.Step(0.001f);
        } else {
            std::this_thread::yield();
            runtime.Step();
        }
    }
    return true;
}
