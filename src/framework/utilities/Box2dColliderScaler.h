#pragma once
#include "engine/canvas/RectTransform.h"

namespace Engine {
class BoxCollider;
}

namespace Tambrel {

// Keeps a box collider as wide and high as a rectangle on a canvas. Does nothing without either.
class Box2dColliderScaler final : public Engine::Component {
public:
    static void Describe(Engine::Describer<Box2dColliderScaler>& type);

    void Reset();  // takes both from its own object

private:
    void OnLateUpdate() override;

    Engine::Ref<Engine::RectTransform> rectTransform;
    Engine::Ref<Engine::BoxCollider> boxCollider;
    std::optional<uint32_t> fittedShape;
};

}  // namespace Tambrel
