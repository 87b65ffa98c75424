#pragma once
#include "engine/maths/Rect.h"
#include "engine/scene/Component.h"

namespace Engine {

// Keeps its rectangle where no notch hides it. Its parent fills the screen.
class SafeArea final : public Component {
public:
    static void Describe(Describer<SafeArea>& type) { type.Base<Component>(); }

private:
    void OnEnable() override;
    void OnUpdate() override;
    void Apply();

    Rect applied;
};

}  // namespace Engine
