#pragma once
#include "engine/scene/Transform.h"

namespace Tambrel {

class CannonAnimation;

// A cannon of any skin, and the places on it that the game needs. On the root of each cannon's template.
class Cannon final : public Engine::Component {
public:
    static void Describe(Engine::Describer<Cannon>& type);

    Engine::Transform& GrindableOnShotRoot() const { return *grindableOnShotRoot; }  // its up axis is the barrel's
    Engine::Transform& RotateYawRoot() const { return *rotateYawRoot; }
    Engine::Transform& RotatePitchRoot() const { return *rotatePitchRoot; }
    Engine::Transform& PhysicsRoot() const { return *physicsRoot; }  // its forward axis is the barrel's
    CannonAnimation& Animation() const { return *animation; }

private:
    Engine::Ref<Engine::Transform> grindableOnShotRoot, rotateYawRoot, rotatePitchRoot, physicsRoot;
    Engine::Ref<CannonAnimation> animation;
};

}  // namespace Tambrel
