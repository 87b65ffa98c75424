#include "engine/loop/Time.h"

#include "engine/loop/FramePace.h"
#include "engine/loop/Runtime.h"
#include "engine/scene/SceneObject.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>

namespace Engine {
namespace {

// Writes down the time that each physics step and each update covers.
class Clockwork final : public Component {
public:
    static void Describe(Describer<Clockwork>& type) { type.Base<Component>(); }
    void OnPhysicsStep() override {
        steps.push_back(Time::Delta());
        if (slowsDown) Time::SetScale(0.1f), Time::SetFixedStep(0.002f);
    }
    void OnUpdate() override { delta = Time::Delta(); }

    std::vector<float> steps;
    float delta = -1;
    bool slowsDown = false;
};

TEST(Time, AFrameCoversItsShareOfGameTime) {
    struct Case {
        const char* name;
        float scale, seconds, delta;
        size_t steps;
    };
    const Case cases[] = {
        {"a usual frame", 1, 0.1f, 0.1f, 5},
        {"slow motion", 0.5f, 0.1f, 0.05f, 2},
        {"the game stands still", 0, 0.1f, 0, 0},
        {"a slow load", 1, 5, 1.0f / 3, 16},
    };
    for (const Case& c : cases) {
        Runtime runtime;
        auto& clockwork = SceneObject::Create("clock").Add<Clockwork>();
        Time::SetScale(c.scale);
        runtime.Step(c.seconds);
        EXPECT_FLOAT_EQ(clockwork.delta, c.delta) << c.name;
        EXPECT_EQ(clockwork.steps.size(), c.steps) << c.name;
        EXPECT_EQ(Time::UnscaledDelta(), c.seconds) << c.name;
    }
}

TEST(Time, SlowMotionCountsFromTheNextFrame) {
    Runtime runtime;
    auto& clockwork = SceneObject::Create("clock").Add<Clockwork>();
    clockwork.slowsDown = true;
    runtime.Step(0.1f);
    EXPECT_EQ(clockwork.steps, std::vector<float>(5, 0.02f));
    clockwork.steps.clear();
    runtime.Step(0.1f);
    EXPECT_EQ(clockwork.steps, std::vector<float>(5, 0.002f));
}

TEST(FramePace, MissesNoRefreshAndHurriesNoDriver) {
    struct Case {
        const char* name;
        double refreshes;  // a second; 0 shows each picture at once
        double pictures;   // a second, where 60 are wanted
    };
    const Case cases[] = {
        {"a display that waits", 60.02, 60.02},
        {"one that is a little slow", 59.94, 59.94},
        {"a faster one", 75, 60},
        {"one that is twice as fast", 120, 60},
        {"one that is faster still", 144, 60},
        {"a driver that doesn't wait", 0, 60},
    };
    constexpr double duration = 30, work = 0.006, oversleeping = 0.0001;
    for (const Case& c : cases) {
        FramePace pace;
        const int refreshesEach = FramePace::RefreshesEach(static_cast<int>(std::lround(c.refreshes)), 60);
        int pictures = 0;
        double refresh = 0;  // when the last picture was shown
        for (double now = 0; now < duration; ++pictures) {
            now += work;
            if (c.refreshes > 0) {
                refresh = std::max(std::ceil(now * c.refreshes), refresh + refreshesEach);
                now = refresh / c.refreshes;
            }
            const auto shown =
                std::chrono::duration_cast<FramePace::Clock::duration>(std::chrono::duration<double>(now));
            const auto next = pace.Next(FramePace::Clock::time_point(shown), 1.0 / 60).time_since_epoch();
            if (next > shown) now = std::chrono::duration<double>(next).count() + oversleeping;
        }
        EXPECT_NEAR(pictures, c.pictures * duration, 3) << c.name;
    }
}

}  // namespace
}  // namespace Engine
