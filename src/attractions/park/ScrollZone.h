#pragma once
#include "engine/scene/Component.h"

namespace Kit {

// The rectangle over which a finger may drag the camera, along the object's own x and z.
class ScrollZone : public Engine::Component {
public:
    static void Describe(Engine::Describer<ScrollZone>& type);

    const Engine::Vector2& Size() const { return size; }
    const Engine::Vector2& CenterOffset() const { return centerOffset; }

    Engine::Vector3 ClampInside(const Engine::Vector3& worldPosition) const;  // keeps its height

private:
    Engine::Vector2 size{0}, centerOffset{0};
};

}  // namespace Kit
