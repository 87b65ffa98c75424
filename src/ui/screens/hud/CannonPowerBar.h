#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class Image;
class RectTransform;
}

namespace Tambrel {

// Shows how strong the shot would be now: a pointer runs up and down the bar, which is lit below it.
class CannonPowerBar final : public Engine::Component {
public:
    static void Describe(Engine::Describer<CannonPowerBar>& type);

private:
    void OnUpdate() override;

    // Set in the template
    Engine::Ref<Engine::RectTransform> arrowRoot;  // hangs in the bar
    Engine::Ref<Engine::Image> fillImage;          // lights the bar up to there
};

}  // namespace Tambrel
