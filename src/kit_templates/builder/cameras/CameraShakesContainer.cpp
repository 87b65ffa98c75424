#include "kit_templates/builder/cameras/CameraShakesContainer.h"

#include "engine/drawing/Camera.h"

using namespace Engine;

namespace Kit::Builder {

ENGINE_REGISTER(CameraShakesContainer);

Transform& CameraShakesContainer::ShakesRoot() const {
    if (!hasRoot) throw InvalidOperation("The camera has no root for its shakes yet.");
    return CameraShakes::ShakesRoot();
}

void CameraShakesContainer::OnWake() {
    Transform* parent = Pose().Parent();
    CameraShakes::OnWake();
    hasRoot = true;
    ShakesRoot().SetParent(parent);
}

CameraShakesContainer& CameraExtension::GetOrAddShakesContainer(Camera& camera) {
    if (auto* container = camera.Get<CameraShakesContainer>()) return *container;
    return camera.Owner().Add<CameraShakesContainer>();
}

}  // namespace Kit::Builder
