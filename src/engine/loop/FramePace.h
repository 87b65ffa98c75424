#pragma once
#include <chrono>

namespace Engine {

// Keeps pictures from coming too fast, and leaves alone a display that sees to it by itself: who sleeps to the dot on
// top of that misses a refresh every second or two.
class FramePace {
public:
    using Clock = std::chrono::steady_clock;

    // For how many refreshes a picture should stay, so that about `most` come in a second: 1 at 75 Hz for 60 pictures,
    // where `Next` lets every fourth stay longer.
    static int RefreshesEach(int refreshesInSecond, int most);

    // When the next picture may be begun, now that one is done. `seconds` should lie from one to the next.
    Clock::time_point Next(Clock::time_point now, double seconds);

private:
    Clock::time_point due;
};

}  // namespace Engine
