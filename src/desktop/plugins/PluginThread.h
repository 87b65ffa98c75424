#pragma once
#include "engine/bridge/Java.h"

#include <functional>

namespace Desktop {

// The thread on which the plug-ins work and call back, as the interface thread of a phone: one call after the other,
// beside the main thread.
class PluginThread {
public:
    static void Post(std::function<void()> call);  // any thread; an error in the call is logged

    // Posts the call of a proxy that the game has handed over; nothing without one.
    static void CallBack(Engine::JavaReference proxy, Engine::JavaArguments arguments = {});

    // Waits until all that was posted has run. For the robot and tests, whose runs must not depend on who is quicker.
    static void Finish();

    // The same, and from then on to the end of the run nothing is called any more.
    static void Stop();
};

}  // namespace Desktop
