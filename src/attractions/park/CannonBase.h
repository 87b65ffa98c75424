#pragma once
#include "engine/scene/Transform.h"

namespace Kit {

// A cannon of any skin, and the places on it that others need. `Shot` is what plays its shot.
template <class Shot>
class CannonBase : public Engine::Component {
public:
    static void Describe(Engine::Describer<CannonBase>& type) {
        type.template Base<Engine::Component>();
        ENGINE_FIELDS(CannonBase, grindableOnShotRoot, rotateYawRoot, rotatePitchRoot, animation, physicsRoot);
    }

    Engine::Transform& GrindableOnShotRoot() const { return *grindableOnShotRoot; }  // its up axis is the barrel's
    Engine::Transform& RotateYawRoot() const { return *rotateYawRoot; }
    Engine::Transform& RotatePitchRoot() const { return *rotatePitchRoot; }
    Engine::Transform& PhysicsRoot() const { return *physicsRoot; }  // its forward axis is the barrel's
    Shot& Animation() const { return *animation; }

private:
    Engine::Ref<Engine::Transform> grindableOnShotRoot, rotateYawRoot, rotatePitchRoot, physicsRoot;
    Engine::Ref<Shot> animation;
};

}  // namespace Kit
