#pragma once
#include "engine/drawing/Background.h"
#include "engine/drawing/Camera.h"

namespace Tambrel {

// Gives the game's camera the sky of the level, as long as the level is there.
class LevelSkybox final : public Engine::Component {
public:
    static void Describe(Engine::Describer<LevelSkybox>& type) { type.Base<Component>(); }

private:
    void OnEnable() override;
    void OnDisable() override;

    Engine::Ref<Engine::Skybox> skybox;
    Engine::CameraClear clearBefore = Engine::CameraClear::Skybox;
};

}  // namespace Tambrel
