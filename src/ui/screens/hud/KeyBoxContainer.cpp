#include "ui/screens/hud/KeyBoxContainer.h"

#include "engine/drawing/ParticleSystem.h"
#include "engine/scene/Transform.h"

using namespace Engine;

namespace Tambrel {

void KeyBoxContainer::Describe(Describer<KeyBoxContainer>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(KeyBoxContainer, key, keyVfx);
}
ENGINE_REGISTER(KeyBoxContainer);

}  // namespace Tambrel
