#pragma once
#include "engine/scene/Component.h"

namespace Engine {

class Transform;

// Fades, or switches off, everything on its object and below.
class CanvasGroup final : public Component {
public:
    static void Describe(Describer<CanvasGroup>& type);

    float alpha = 1;             // multiplies with that of groups above
    bool isInteractable = true;  // without it touches have no effect, but still don't reach what lies behind
    bool catchesTouches = true;  // without it they go through
    bool ignoresParents = false;

    // Whether touches have an effect here, as far as groups are concerned.
    static bool AllowsTouches(const Transform& pose);

private:
    void OnEnable() override;
    void OnDisable() override;
};

}  // namespace Engine
