#include "game/judges/CharacterSlots.h"

using namespace Engine;

namespace Tambrel {

void CharacterSlots::Describe(Describer<CharacterSlots>& type) {
    type.Base<Component>();
    type.Field("Hand", &CharacterSlots::hand);
}
ENGINE_REGISTER(CharacterSlots);

}  // namespace Tambrel
