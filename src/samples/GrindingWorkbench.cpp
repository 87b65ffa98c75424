#include "samples/GrindingWorkbench.h"

#include "engine/loop/Routine.h"
#include "engine/scene/Need.h"
#include "engine/scene/SceneObject.h"
#include "game/grinding/GrindingController.h"
#include "services/ServicesHub.h"
#include "services/events/GameEvents.h"

using namespace Engine;

namespace Tambrel {

void GrindingWorkbench::Describe(Describer<GrindingWorkbench>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(GrindingWorkbench, toys);
}
ENGINE_REGISTER(GrindingWorkbench);

void GrindingWorkbench::OnStart() { StartRoutine(HandOut()); }

Routine GrindingWorkbench::HandOut() {
    constexpr float secondsToLook = 1.5f;
    auto& controller = Need<GrindingController>(*this);
    for (size_t next = 0;; next = (next + 1) % toys.size()) {
        controller.CreateGrindable(toys[next]);
        bool isGround = false;
        const Subscription finished = ServicesHub::Instance().GameEventService().GrindEvents.GrindFinished.Subscribe(
            [&](const GrindFinishEventInfo&) { isGround = true; });
        co_await WaitUntil([&] { return isGround; });
        co_await WaitSeconds(secondsToLook);
        controller.ReleaseActiveGrindable().Owner().DestroyNow();  // the wheel must not meet it again
    }
}

}  // namespace Tambrel
