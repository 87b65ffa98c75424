#pragma once
#include <cstdint>

namespace Engine {

// The game's clock. Scaled time stops and slows with the time scale; real time doesn't.
class Time {
public:
    static float Delta();          // seconds of game time that this frame covers; in a physics step, the step's
    static float UnscaledDelta();  // seconds since the frame before
    static double Now();           // game time since the start
    static double SinceLaunch();   // real time since the start, but for that in the background
    static int FrameCount();       // never negative
    static double SinceLaunchWithBackground();

    static float Scale();
    static void SetScale(float scale);        // counts from the next frame; 0 pauses the game's time
    static float FixedStep();                 // game seconds from one physics step to the next
    static void SetFixedStep(float seconds);  // 0.02 unless told otherwise; counts from the next frame
    static int FrameRateCap();
    static void SetFrameRateCap(int framesPerSecond);

private:
    friend class Runtime;
    static void Reset();
    static void BeginFrame(float realSeconds);
    static void StandStill(double realSeconds);
    static bool BeginPhysicsStep();  // false when the frame has no further step
    static void EndPhysicsSteps();
};

}  // namespace Engine
