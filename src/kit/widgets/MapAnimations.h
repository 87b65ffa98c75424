#pragma once
#include "engine/tweens/Tween.h"

namespace Engine {
class Image;
class SceneObject;
}  // namespace Engine

namespace Kit {

// A progress map's background drops in from twice its size, fading up to the alpha that it has now.
Engine::Sequence PopInMapBackground(Engine::Image& background);

// A level's marker is unseen until the delay is over, then stretches up. Tagged with the marker's transform.
Engine::Sequence PopInMapMarker(Engine::SceneObject& marker, float delay);

}  // namespace Kit
