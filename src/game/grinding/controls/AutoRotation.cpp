#include "game/grinding/controls/AutoRotation.h"

#include "engine/loop/Time.h"
#include "engine/scene/SceneObject.h"

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(AutoRotation);

void AutoRotation::OnPhysicsStep() {
    Pose().Rotate(Direction::Up, Time::Delta() * resolver.ResolveAutoRotateSpeedDegreesPerSecond());
}

}  // namespace Tambrel
