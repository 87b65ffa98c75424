#pragma once
#include "engine/scene/Component.h"
#include "engine/tweens/Tween.h"

#include <functional>

namespace Tambrel {

// One star of a result. Unlit it shows its empty place.
class Star final : public Engine::Component {
public:
    static void Describe(Engine::Describer<Star>& type);

    Engine::Sequence Show(float duration);
    // Sends a copy of itself somewhere; the star stays.
    Engine::Sequence Drop(const Engine::Transform& target, float duration, std::function<void()> onArrival);
    void Hide();

private:
    Engine::Ref<Engine::Transform> starActive;  // the lit one; set in the template
};

}  // namespace Tambrel
