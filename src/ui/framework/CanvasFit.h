#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

// Keeps everything on the screen that was drawn for the reference phone. On slimmer screens its width fits exactly and
// there is more height, on tablets the other way round. Stands beside a canvas's scaler.
class CanvasFit final : public Engine::Component {
public:
    static void Describe(Engine::Describer<CanvasFit>& type) { type.Base<Component>(); }

private:
    void OnWake() override { Fit(); }
    void OnUpdate() override { Fit(); }
    void Fit();
};

}  // namespace Tambrel
