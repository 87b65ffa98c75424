#pragma once

namespace Tambrel {

class ITimeService;

// Slows the game down for a moment, so that the player sees the hit that counts. The game is back at its speed when the
// helper goes.
class SlowMotionHelper {
public:
    SlowMotionHelper();
    SlowMotionHelper(const SlowMotionHelper&) = delete;
    ~SlowMotionHelper() { Clear(); }

    void Run(float setSeconds);  // how long it takes to slow down, and to speed up again
    void Clear();
    void SetTimeScale(float scale);  // and the physics step with it

private:
    ITimeService& time;
};

}  // namespace Tambrel
