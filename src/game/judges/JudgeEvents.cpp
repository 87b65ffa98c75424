#include "game/judges/JudgeEvents.h"

#include "framework/singletons/PerRun.h"

namespace Tambrel {

JudgeEvents& JudgeEvents::Instance() {
    static PerRun<JudgeEvents> events;
    return *events;
}

}  // namespace Tambrel
