#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

// Stands on a picture that fills the screen and that nothing shows through. The level behind it isn't drawn, unless the
// picture is just fading.
class OpaqueBackdrop final : public Engine::Component {
public:
    static void Describe(Engine::Describer<OpaqueBackdrop>& type) { type.Base<Component>(); }

private:
    void OnLateUpdate() override;
};

}  // namespace Tambrel
