#include "game/grinding/controls/StickGrindableMover.h"

#include "game/sounds/AudioKeys.h"
#include "services/ServicesHub.h"
#include "services/events/GameEvents.h"
#include "services/feedback/ISoundsService.h"

namespace Tambrel {

ENGINE_REGISTER(StickGrindableMover);

void StickGrindableMover::OnStart() { ServicesHub::Instance().Sounds().Play(AudioKeys::Level::GrindItemAdd); }

void StickGrindableMover::OnCameIn() { events->GrindEvents.StickGrindableMoverInited.Raise(); }

}  // namespace Tambrel
