#pragma once
#include <functional>

namespace Engine {

// Calls something once after a while. Tasks build on it; game code waits with `Delay` or a tween.
//
// On the main thread's timers time passes with the frames, so a test that steps the clock steps them too. Wall-clock
// timers have a thread of their own and ring even while the main thread is blocked.
class Timers {
public:
    static void AddOnMainThread(float seconds, std::function<void()> ring);
    static void AddOnWallClock(float seconds, std::function<void()> ring);

    static void RingOnMainThread();  // those whose time has come
    static void Clear();
};

}  // namespace Engine
