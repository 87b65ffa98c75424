#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class RectTransform;
}

namespace Tambrel {

// Shows how strong the shot would be now: a pointer runs up and down the bar.
class CannonPowerBar final : public Engine::Component {
public:
    static void Describe(Engine::Describer<CannonPowerBar>& type);

private:
    void OnUpdate() override;

    Engine::Ref<Engine::RectTransform> arrowRoot;  // hangs in the bar; set in the template
};

}  // namespace Tambrel
