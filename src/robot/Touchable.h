#pragma once
#include "engine/maths/Vector.h"

namespace Engine {
class Button;
class SceneObject;
}  // namespace Engine

namespace Tambrel {

Engine::Vector2 MiddleOf(const Engine::SceneObject& object);  // the pixel; an error when no camera shows it

// It works, its middle is on the screen, and nothing lies over that.
bool CanBeTouched(const Engine::Button& button);

}  // namespace Tambrel
