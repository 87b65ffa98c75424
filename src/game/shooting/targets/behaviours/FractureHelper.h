#pragma once
#include <functional>
#include "engine/maths/Vector.h"

namespace Engine {
class Body;
class Fracture;
}  // namespace Engine

// The two ways in which a target breaks.
namespace Tambrel::FractureHelper {

// In place: every second piece stays where it is, a little out of line, and the others fall.
void Crack(Engine::Fracture& fracture);
// Into all directions from its middle, with this push at the middle and none at the radius.
void Explode(Engine::Fracture& fracture, float force, float radius);

// Breaks it and tells of each piece: its number, the middle of the whole in the world, and its body.
void FractureLoop(Engine::Fracture& fracture,
                  const std::function<void(int, const Engine::Vector3&, Engine::Body&)>& action);
// What the two ways do to one piece.
void FractureCrack(int index, const Engine::Vector3& centre, Engine::Body& body);
void FractureExplode(Engine::Body& body, float force, const Engine::Vector3& centre, float radius);

}  // namespace Tambrel::FractureHelper
