#pragma once
#include "engine/maths/Vector.h"

#include <string>

namespace Engine {
class Button;
class SceneObject;
}  // namespace Engine

namespace Tambrel {

Engine::Vector2 MiddleOf(const Engine::SceneObject& object);  // the pixel; an error when no camera shows it

// It works, its middle is on the screen, and nothing lies over that.
bool CanBeTouched(const Engine::Button& button);
// The first such button that is called so, lies directly below an object that is, or shows this text; else null.
const Engine::Button* TouchableButton(const std::string& nameOrText);

}  // namespace Tambrel
