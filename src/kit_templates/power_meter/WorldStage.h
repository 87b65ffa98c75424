#pragma once
#include "engine/scene/Component.h"

namespace Kit {

// Lets a screen's template hold a piece of the world. That would shrink and move with the canvas, so it is taken off
// it, to the place that the template gives. It still shows, hides and ends with the screen.
class WorldStage final : public Engine::Component {
public:
    static void Describe(Engine::Describer<WorldStage>& type);

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnDestroy() override;

    Engine::Ref<Engine::SceneObject> stage;  // set in the template
};

}  // namespace Kit
