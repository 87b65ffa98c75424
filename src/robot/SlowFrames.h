#pragma once
#include <array>
#include <chrono>
#include <string>
#include <vector>

namespace Tambrel {

// Measures the frames of a game and tells the slowest, with what they spent their time on. One at a time.
//
// It counts the time that the game's thread works, which a busy machine changes far less than the time on the clock.
class SlowFrames {
public:
    explicit SlowFrames(size_t count);
    ~SlowFrames();
    SlowFrames(const SlowFrames&) = delete;
    SlowFrames& operator=(const SlowFrames&) = delete;

    void Notice(const std::string& event);  // that came in this frame
    void Print();

private:
    using Clock = std::chrono::steady_clock;
    struct Part {
        const char* name = nullptr;
        double milliseconds = 0;
    };
    struct Frame {
        int number = 0;
        double at = 0;
        double milliseconds = 0;
        double onTheClock = 0;        // with waiting for workers, the disk or a busy machine
        std::array<Part, 3> longest;  // of its parts
        std::string events;
    };
    void OnPartDone(const char* name);

    size_t count;
    std::vector<Frame> frames;
    Clock::time_point began;  // the part under way
    double workedBefore = 0;  // milliseconds, before that part
    std::string start;        // how long it took, once the game can be played
};

}  // namespace Tambrel
