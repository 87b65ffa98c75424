/*
 * Asks for the music named in the template whenever the component is enabled; it does nothing of
 * its own on disable.
 */
#include "game/meta/sounds/WorldMusic.h"

#include "game/services/ServicesHub.h"
#include "game/services/feedback/ISoundsService.h"

using namespace Engine;

namespace Tambrel {

void WorldMusic::Describe(Describer<WorldMusic>& type) { type.Base<Component>().Field("piece", &WorldMusic::piece); }
ENGINE_REGISTER(WorldMusic);

void WorldMusic::OnEnable() { ServicesHub::Instance().Sounds().PlayMusic(piece); }

}  // namespace Tambrel
