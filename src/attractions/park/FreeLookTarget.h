#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class Camera;
}

namespace Kit {

// Beside a collider: a tap on it brings the camera close.
class FreeLookTarget : public Engine::Component {
public:
    static void Describe(Engine::Describer<FreeLookTarget>& type);

    Engine::Transform& Anchor() const { return *anchor; }  // where the camera stands then

    static FreeLookTarget* UnderPointer(const Engine::Camera& camera);  // null when there is none

    // A finger that went no further than this has tapped. In screen widths, squared.
    static constexpr float LongestTapSquared = 0.05f * 0.05f;

private:
    Engine::Ref<Engine::Transform> anchor;
};

}  // namespace Kit
