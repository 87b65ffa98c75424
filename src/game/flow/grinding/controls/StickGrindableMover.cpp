#include "game/flow/grinding/controls/StickGrindableMover.h"

#include "engine/scene/SceneObject.h"
#include "game/services/events/GameEvents.h"

namespace Tambrel {

ENGINE_REGISTER(StickGrindableMover);

void StickGrindableMover::OnCameIn() { events->GrindEvents.StickGrindableMoverInited.Raise(); }

}  // namespace Tambrel
