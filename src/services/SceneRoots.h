#pragma once
#include "engine/scene/Transform.h"

namespace Tambrel {

// Below which objects the services put what they make. The game manager says so when it wakes; until then, and in
// tests, things stand at the scene's root.
struct SceneRoots {
    static SceneRoots& Instance();

    Engine::Ref<Engine::Transform> Game;     // levels and other places
    Engine::Ref<Engine::Transform> Gui;      // screens
    Engine::Ref<Engine::Transform> LateGui;  // what lies over them: popups, panels, fades
};

}  // namespace Tambrel
