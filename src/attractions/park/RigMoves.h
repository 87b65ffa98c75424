#pragma once
#include "engine/scene/Transform.h"
#include "engine/tweens/Tween.h"

// How a camera travels over a park. Each move stops whatever moved the rig before, so the last wish counts.
namespace Kit::RigMoves {

Engine::Sequence FlyTo(Engine::Transform& rig, const Engine::Vector3& position, const Engine::Quaternion& rotation,
                       float seconds);

// Backs away to the height and angle of the overview, straight from where it is.
Engine::Sequence BackAway(Engine::Transform& rig, const Engine::Transform& overview, float seconds);

}  // namespace Kit::RigMoves
