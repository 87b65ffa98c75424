#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Transform.h"

#include <vector>

namespace Tambrel {

// How the judges' show goes from hand to hand, in this order.
struct JudgeEvents {
    static JudgeEvents& Instance();

    Engine::Event<> OnRestart;                                          // the judges put everything down
    Engine::Event<Engine::Transform&> CameraControlPassed;              // whoever hears it may move the camera's root
    Engine::Event<> OnJudgesReactionReady;                              // the camera is nearly there
    Engine::Event<int, const std::vector<int>&> JudgesReactionStarted;  // the level's score, and each judge's
    Engine::Event<Engine::Transform&> CameraMotionFinished;
    Engine::Event<Engine::Transform&> CameraControlReleased;
};

}  // namespace Tambrel
