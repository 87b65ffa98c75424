#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class Tween;
}

namespace Tambrel {

// Lets a toy tremble in what it hit.
class CannonShotShaker final : public Engine::Component {
public:
    static void Describe(Engine::Describer<CannonShotShaker>& type) { type.Base<Component>(); }

    // Puts itself between the carrier and what that carries.
    static CannonShotShaker& Create(Engine::Transform& carrier);

    Engine::Tween Shake();
    void Stop();  // straight again
};

}  // namespace Tambrel
