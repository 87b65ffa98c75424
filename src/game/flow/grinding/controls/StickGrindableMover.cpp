/*
 * Plays a sound when a stick-steered toy starts and raises StickGrindableMoverInited once it has
 * come in, which SupportCharactersController awaits before a crow may appear.
 */
#include "game/flow/grinding/controls/StickGrindableMover.h"

#include "game/meta/sounds/AudioKeys.h"
#include "game/services/ServicesHub.h"
#include "game/services/events/GameEvents.h"
#include "game/services/feedback/ISoundsService.h"

namespace Tambrel {

ENGINE_REGISTER(StickGrindableMover);

void StickGrindableMover::OnStart() { ServicesHub::Instance().Sounds().Play(AudioKeys::Level::GrindItemAdd); }

void StickGrindableMover::OnCameIn() { events->GrindEvents.StickGrindableMoverInited.Raise(); }

}  // namespace Tambrel
