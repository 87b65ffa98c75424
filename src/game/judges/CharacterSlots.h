#pragma once
#include "engine/scene/Transform.h"

namespace Tambrel {

// Where a character holds things. On the root of its template.
class CharacterSlots final : public Engine::Component {
public:
    static void Describe(Engine::Describer<CharacterSlots>& type);

    Engine::Transform& Hand() const { return *hand; }

private:
    Engine::Ref<Engine::Transform> hand;
};

}  // namespace Tambrel
