#include "game/shooting/cannon/UpdateBehaviour.h"

#include "engine/loop/Time.h"

using namespace Engine;

namespace Tambrel {

void UpdateBehaviour::Initialize(float stepSeconds) {
    if (stepSeconds <= 0) throw ArgumentOutOfRange("physicsStepTime");
    physicsStepTime = stepSeconds;
    physicsTime = renderTime = 0;
    isStarted = true;
}

void UpdateBehaviour::OnUpdate() {
    if (!isStarted) return;
    const Ref<UpdateBehaviour> self = this;
    renderTime += Time::Delta();
    while (self && isStarted && physicsTime + physicsStepTime <= renderTime) {
        physicsTime += physicsStepTime;
        UpdatePhysics(physicsStepTime);
    }
    if (self && isStarted) UpdateRender(Time::Delta());
}

}  // namespace Tambrel
