#include "robot/SlowFrames.h"

#include "engine/loop/FrameProbe.h"
#include "engine/loop/Time.h"
#include "engine/text/Format.h"

#include <algorithm>
#include <cstdio>
#include <ctime>
#include <utility>

namespace Tambrel {

using namespace Engine;

namespace {

constexpr double hitch = 4;  // milliseconds on a desktop's core, from which a phone drops a frame
const auto launchedAt = std::chrono::steady_clock::now();

double MillisecondsWorked() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
}

}  // namespace

SlowFrames::SlowFrames(size_t count) : count(count) {
    frames.reserve(1'000'000);  // so that they take none of the memory that the game has made ready for itself
    FrameProbe::onDone = [this](const char* name) { OnPartDone(name); };
}

SlowFrames::~SlowFrames() { FrameProbe::onDone = nullptr; }

void SlowFrames::Notice(const std::string& event) {
    if (!frames.empty()) frames.back().events += " " + event;
    if (event != "GrindingShown" || !start.empty()) return;
    const double onTheClock = std::chrono::duration<double, std::milli>(Clock::now() - launchedAt).count();
    start = Format("playable after {0:F0} ms of work, {1:F0} on the clock, and {2} frames", MillisecondsWorked(),
                   onTheClock, Time::FrameCount());
    frames.clear();  // the loader's
}

void SlowFrames::OnPartDone(const char* name) {
    if (!*name) {
        Frame& frame = frames.emplace_back();
        frame.number = Time::FrameCount() + 1;
        frame.at = Time::Now();
        workedBefore = MillisecondsWorked();
        began = Clock::now();
        return;
    }
    const Clock::time_point now = Clock::now();
    const double onTheClock = std::chrono::duration<double, std::milli>(now - std::exchange(began, now)).count();
    constexpr double uninterrupted = 0.2;  // asking for the time worked is slow, and would be much of a short part
    const double milliseconds = onTheClock < uninterrupted ? onTheClock : MillisecondsWorked() - workedBefore;
    workedBefore += milliseconds;
    if (frames.empty()) return;
    Frame& frame = frames.back();
    frame.milliseconds += milliseconds;
    frame.onTheClock += onTheClock;
    Part& shortest = *std::ranges::min_element(frame.longest, {}, &Part::milliseconds);
    if (milliseconds > shortest.milliseconds) shortest = {name, milliseconds};
}

void SlowFrames::Print() {
    if (!start.empty()) std::printf("%s\n", start.c_str());
    if (frames.empty()) return;
    std::ranges::sort(frames, std::greater(), &Frame::milliseconds);
    const auto hitches = std::ranges::count_if(frames, [](const Frame& frame) { return frame.milliseconds > hitch; });
    std::printf("frames: %zu, half below %.2f ms, 99 of 100 below %.2f ms, %td over %.0f ms; the slowest:\n",
                frames.size(), frames[frames.size() / 2].milliseconds, frames[frames.size() / 100].milliseconds,
                hitches, hitch);
    for (size_t i = 0; i < std::min(count, frames.size()); ++i) {
        const Frame& frame = frames[i];
        std::printf("%8.2f  frame %6d  %5.2f ms, %5.2f on the clock:", frame.at, frame.number, frame.milliseconds,
                    frame.onTheClock);
        for (const Part& part : frame.longest) {
            if (part.name && part.milliseconds > 0.1 * frame.milliseconds)
                std::printf(" %s %.1f", part.name, part.milliseconds);
        }
        std::printf("%s%s\n", frame.events.empty() ? "" : ";", frame.events.c_str());
    }
}

}  // namespace Tambrel
