#include "robot/SlowFrames.h"

#include "engine/loop/FrameParts.h"
#include "engine/loop/Time.h"

#include <algorithm>
#include <cstdio>
#include <ctime>

namespace Tambrel {

using namespace Engine;

namespace {

constexpr double slow = 2;  // milliseconds: what a frame may take on a desktop's core for a phone to keep up

double MillisecondsWorked() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
}

}  // namespace

SlowFrames::SlowFrames(size_t count) : count(count) {
    FrameParts::onDone = [this](const char* name) { OnPartDone(name); };
}

SlowFrames::~SlowFrames() { FrameParts::onDone = nullptr; }

void SlowFrames::OnPartDone(const char* name) {
    const Clock::time_point now = Clock::now();
    if (*name) {
        const double milliseconds = std::chrono::duration<double, std::milli>(now - last).count();
        current.parts.push_back({name, milliseconds});
        current.milliseconds += milliseconds;
        current.working = MillisecondsWorked() - workedBefore;
        last = now;
        return;
    }
    EndFrame();
    current.at = Time::Now();
    workedBefore = MillisecondsWorked();
    last = Clock::now();
}

void SlowFrames::EndFrame() {
    if (!current.parts.empty()) {
        ++frames;
        total += current.milliseconds;
        if (current.milliseconds > slow) ++slowFrames;
        slowest.insert(std::ranges::upper_bound(slowest, current.milliseconds, std::greater(), &Frame::milliseconds),
                       std::move(current));
        if (slowest.size() > count) slowest.pop_back();
    }
    current = {};
}

void SlowFrames::Print() {
    EndFrame();
    std::printf("frames: %zu, on average %.2f ms, %zu over %.0f ms; the slowest:\n", frames,
                total / static_cast<double>(std::max<size_t>(frames, 1)), slowFrames, slow);
    for (const Frame& frame : slowest) {
        std::printf("%8.2f  %5.1f ms, %4.1f working:", frame.at, frame.milliseconds, frame.working);
        for (const Part& part : frame.parts) {
            if (part.milliseconds > 0.1 * frame.milliseconds) std::printf(" %s %.1f", part.name, part.milliseconds);
        }
        std::printf("%s%s\n", frame.events.empty() ? "" : ";", frame.events.c_str());
    }
}

}  // namespace Tambrel
