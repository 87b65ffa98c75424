#include "framework/utilities/Box2dColliderScaler.h"

#include "engine/physics/Collider.h"

using namespace Engine;

namespace Tambrel {

void Box2dColliderScaler::Describe(Describer<Box2dColliderScaler>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(Box2dColliderScaler, rectTransform, boxCollider);
}
ENGINE_REGISTER(Box2dColliderScaler);

void Box2dColliderScaler::Reset() {
    rectTransform = RectTransform::From(&Pose());
    boxCollider = Get<BoxCollider>();
    fittedShape.reset();
}

void Box2dColliderScaler::OnLateUpdate() {
    if (!rectTransform || !boxCollider || fittedShape == rectTransform->ShapeVersion()) return;
    fittedShape = rectTransform->ShapeVersion();
    const Rect area = rectTransform->Area();
    boxCollider->SetBox(Vector3(area.Centre(), boxCollider->Centre().z), Vector3(area.Size(), boxCollider->Size().z));
}

}  // namespace Tambrel
