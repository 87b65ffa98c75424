#pragma once
#include <functional>

namespace Engine {

// Threads for what takes long or blocks. A call always finds one, even when all others wait for it.
class Workers {
public:
    static void Run(std::function<void()> call);
    static bool AreIdle();  // what they did is there for everybody then

    // Waits until all calls have returned, but not for ever: one that hangs must not keep the game from closing.
    static void Finish();
};

}  // namespace Engine
