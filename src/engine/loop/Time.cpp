#include "engine/loop/Time.h"

#include "engine/app/Cover.h"
#include "engine/core/Errors.h"

#include <algorithm>
#include <atomic>

namespace Engine {

namespace {

// A slow load must not skip an animation, so game time never jumps further than this.
constexpr float longestFrame = 1.0f / 3;

struct Clock {
    float delta = 0, frameDelta = 0, unscaledDelta = 0;
    double now = 0, steppedUntil = 0, inBackground = 0;
    int frames = 0;
    float scale = 1;
    float fixedStep = 0.02f, stepOfFrame = 0.02f;  // the second holds until the next frame
    int frameRateCap = 60;
};
Clock clock;
std::atomic<double> sinceLaunch = 0;  // also asked for on the threads of plug-ins

}  // namespace

float Time::Delta() { return clock.delta; }
float Time::UnscaledDelta() { return clock.unscaledDelta; }
double Time::Now() { return clock.now; }
double Time::SinceLaunch() { return sinceLaunch; }
double Time::SinceLaunchWithBackground() { return sinceLaunch + clock.inBackground; }
int Time::FrameCount() { return clock.frames; }
float Time::Scale() { return clock.scale; }
float Time::FixedStep() { return clock.fixedStep; }
int Time::FrameRateCap() { return clock.frameRateCap; }
void Time::SetFrameRateCap(int framesPerSecond) { clock.frameRateCap = framesPerSecond; }

void Time::SetScale(float scale) {
    if (!(scale >= 0)) throw ArgumentOutOfRange("scale");
    clock.scale = scale;
}

void Time::SetFixedStep(float seconds) {
    if (!(seconds > 0)) throw ArgumentOutOfRange("seconds");
    clock.fixedStep = seconds;
}

void Time::Reset() {
    clock = {};
    sinceLaunch = 0;
}

void Time::BeginFrame(float realSeconds) {
    clock.unscaledDelta = realSeconds;
    sinceLaunch = sinceLaunch + realSeconds;
    clock.frameDelta = clock.delta = std::min(realSeconds, longestFrame) * (Cover::IsUp() ? 0 : clock.scale);
    clock.now += clock.delta;
    clock.stepOfFrame = clock.fixedStep;
    clock.frames = (clock.frames + 1) & 0x7fffffff;
}

void Time::StandStill(double realSeconds) { clock.inBackground += realSeconds; }

bool Time::BeginPhysicsStep() {
    if (clock.frameDelta <= 0 || clock.steppedUntil + clock.stepOfFrame > clock.now) return false;
    clock.steppedUntil += clock.stepOfFrame;
    clock.delta = clock.stepOfFrame;
    return true;
}

void Time::EndPhysicsSteps() { clock.delta = clock.frameDelta; }

}  // namespace Engine
