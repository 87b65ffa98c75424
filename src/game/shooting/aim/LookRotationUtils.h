#pragma once
#include "engine/scene/Transform.h"
#include "engine/tweens/Tween.h"

namespace Tambrel {

class LevelAnchors;

// Turns the cannon's two pivots so that the barrel points somewhere: one about the world's up axis, and on it the one
// that raises the barrel.
class LookRotationUtils {
public:
    explicit LookRotationUtils(const LevelAnchors& anchors);

    Engine::Vector3 GetLookRotationEulers(const Engine::Vector3& lookTarget) const;        // degrees: x pitch, y yaw
    void RotateWithLookRotationEulers(const Engine::Vector3& cannonRotationEulers) const;  // at once
    Engine::Sequence CreateLookRotateSequence(const Engine::Vector3& lookTarget) const;

private:
    Engine::Ref<Engine::Transform> yawRoot, pitchRoot;
};

}  // namespace Tambrel
