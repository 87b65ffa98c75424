#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Kit {
class ProgressBar;
}

namespace Tambrel {

class TargetDef;

// Hovers at a target and shows how much of it is left. The target tells it of itself.
class TargetHealthBar final : public Engine::Component {
public:
    static void Describe(Engine::Describer<TargetHealthBar>& type);

    void Initialize(TargetDef& target);

private:
    void OnHealthChanged(TargetDef& target, float);

    Engine::Ref<Kit::ProgressBar> progressBar;  // set in the template

    float startHealth = 0;
    Engine::Subscription healthChanged;
};

}  // namespace Tambrel
