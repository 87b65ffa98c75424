#include "ui/screens/hud/KeyBoxContainer.h"

#include "engine/drawing/ParticleSystem.h"
#include "engine/scene/Transform.h"

using namespace Engine;

namespace Tambrel {

void KeyBoxContainer::Describe(Describer<KeyBoxContainer>& type) {
    type.Base<Component>();
    type.Field("key", &KeyBoxContainer::key);
    type.Field("keyVfx", &KeyBoxContainer::keyVfx);
}
ENGINE_REGISTER(KeyBoxContainer);

}  // namespace Tambrel
