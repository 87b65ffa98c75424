#include "game/judges/JudgeEvents.h"

#include "engine/core/Run.h"

namespace Tambrel {

JudgeEvents& JudgeEvents::Instance() {
    static Engine::PerRun<JudgeEvents> events;
    return *events;
}

}  // namespace Tambrel
