#include "framework/extensions/SceneObjectExtension.h"

using namespace Engine;

namespace Tambrel::SceneObjectExtension {

Component* GetComponentOnlyInParent(const SceneObject& object, const Class& type) {
    for (const Transform* above = object.Pose().Parent(); above; above = above->Parent()) {
        if (!above->Owner().IsActive()) continue;
        for (Component* component : above->Owner().Components()) {
            if (component->GetClass().Is(type)) return component;
        }
    }
    return nullptr;
}

void SetLayerRecursively(SceneObject* object, Layer layer) {
    if (object) object->SetLayer(layer, true);
}

}  // namespace Tambrel::SceneObjectExtension
