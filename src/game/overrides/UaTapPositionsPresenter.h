#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

// Shows a cross under the finger while it is down.
class UaTapPositionsPresenter final : public Engine::Component {
public:
    static void Describe(Engine::Describer<UaTapPositionsPresenter>& type) { type.Base<Component>(); }

private:
    void OnUpdate() override;
    void OnDestroy() override { RemoveCross(); }
    void RemoveCross();

    Engine::Ref<Engine::SceneObject> cross;
};

}  // namespace Tambrel
