#pragma once
#include "engine/scene/Component.h"

namespace Engine {

// Where the player's ears are. There is one; the one enabled last counts.
class SoundListener final : public Component {
public:
    static void Describe(Describer<SoundListener>& type) { type.Base<Component>(); }

    static const SoundListener* Current();

private:
    void OnEnable() override;
    void OnDisable() override;
};

}  // namespace Engine
