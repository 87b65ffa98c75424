#include "engine/loop/FramePace.h"

#include <algorithm>

namespace Engine {

int FramePace::RefreshesEach(int refreshesInSecond, int most) {
    return std::max(1, (2 * refreshesInSecond + most) / (2 * most));  // to the nearest
}

FramePace::Clock::time_point FramePace::Next(Clock::time_point now, double seconds) {
    const auto between = std::chrono::duration_cast<Clock::duration>(std::chrono::duration<double>(seconds));
    // After a slow picture the next ones may hurry: drivers keep one or two in store.
    due = std::max(due + between, now - 2 * between);
    // A display's clock is never quite ours, and its own counts.
    constexpr auto nearly = std::chrono::milliseconds(1);
    if (due - now < nearly) due = std::min(due, now);
    return due;
}

}  // namespace Engine
