#pragma once
#include "engine/maths/Vector.h"

namespace Engine {
class Fracture;
}

namespace Tambrel {

// The two ways in which a target breaks.
namespace FractureHelper {

// In place: every second piece stays where it is, a little out of line, and the others fall.
void Crack(Engine::Fracture& fracture);
// Into all directions from its middle, with this push at the middle and none at the radius. `velocity` comes on top.
void Explode(Engine::Fracture& fracture, float force, float radius,
             const Engine::Vector3& velocity = Engine::Vector3(0));

// Lets the pieces shrink to nothing after a while, for good.
void SweepAway(Engine::Fracture& fracture, float afterSeconds);

}  // namespace FractureHelper

}  // namespace Tambrel
