/*
 * Switches off the contact between two colliders once, as the component wakes.
 */
#include "game/IgnoreCollisions.h"

#include "engine/scene/SceneObject.h"

using namespace Engine;

namespace Tambrel {

void IgnoreCollisions::Describe(Describer<IgnoreCollisions>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(IgnoreCollisions, with);
}
ENGINE_REGISTER(IgnoreCollisions);

void IgnoreCollisions::OnWake() {
    // Without a collider here, or with `with` unset, nothing happens.
    if (auto* own = Get<Collider>(); own && with) own->SetIgnored(*with);
}

}  // namespace Tambrel
