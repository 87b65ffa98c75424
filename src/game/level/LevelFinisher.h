#pragma once
namespace Tambrel {

class IGameEventService;
class ITimeService;

// Ends a level: leaves the player a moment to look, then leads to the result. A level that is left before takes its end
// with it.
class LevelFinisher {
public:
    LevelFinisher();
    LevelFinisher(const LevelFinisher&) = delete;
    ~LevelFinisher() { Clear(); }

    void Run(float delaySeconds);
    void Clear();

private:
    IGameEventService& events;
};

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

// Rains over the screen for a few seconds.
void ShowConfetti();

}  // namespace Tambrel
