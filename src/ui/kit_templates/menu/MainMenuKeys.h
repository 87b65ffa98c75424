#pragma once
#include "engine/scene/SceneObject.h"

namespace Kit {

// The row of keys that the player holds.
class MainMenuKeys final : public Engine::Component {
public:
    static void Describe(Engine::Describer<MainMenuKeys>& type);

    void Initialize(int keysCount);

private:
    std::vector<Engine::Ref<Engine::SceneObject>> keys;  // set in the template
};

}  // namespace Kit
