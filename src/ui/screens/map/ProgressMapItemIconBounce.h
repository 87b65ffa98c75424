#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

// Lets an icon pulse, as something to look forward to.
class ProgressMapItemIconBounce final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ProgressMapItemIconBounce>& type) { type.Base<Component>(); }

private:
    void OnWake() override;
};

}  // namespace Tambrel
