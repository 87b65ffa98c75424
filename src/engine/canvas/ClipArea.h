#pragma once
#include "engine/scene/Component.h"

namespace Engine {

// Shows what is below its object only inside its own rectangle, which must stand upright on the screen.
class ClipArea final : public Component {
public:
    static void Describe(Describer<ClipArea>& type) { type.Base<Component>(); }

private:
    void OnEnable() override;
    void OnDisable() override;
};

}  // namespace Engine
