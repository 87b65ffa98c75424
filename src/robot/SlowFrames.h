#pragma once
#include <chrono>
#include <string>
#include <vector>

namespace Tambrel {

// Measures the frames of a game and remembers the slowest, with what they spent their time on. One at a time.
class SlowFrames {
public:
    explicit SlowFrames(size_t count);
    ~SlowFrames();
    SlowFrames(const SlowFrames&) = delete;
    SlowFrames& operator=(const SlowFrames&) = delete;

    void Notice(const std::string& event) { current.events += " " + event; }  // that came in this frame
    void Print();

private:
    using Clock = std::chrono::steady_clock;
    struct Part {
        const char* name;
        double milliseconds;
    };
    struct Frame {
        double milliseconds = 0, at = 0;
        double working = 0;  // milliseconds without waiting for workers, the disk or a busy machine
        std::vector<Part> parts;
        std::string events;
    };
    void OnPartDone(const char* name);
    void EndFrame();

    size_t count;
    std::vector<Frame> slowest;  // the slowest first
    Frame current;
    Clock::time_point last;
    double workedBefore = 0;  // this frame
    size_t frames = 0, slowFrames = 0;
    double total = 0;
};

}  // namespace Tambrel
