#pragma once
#include "engine/scene/Component.h"
#include "game/shooting/cannon/ICannonBar.h"

namespace Tambrel {

// A power that runs up and down until the player's tap stops it.
class CannonPower final : public Engine::Component, public ICannonBar {
public:
    static void Describe(Engine::Describer<CannonPower>& type) { type.Base<Component>(); }

    static constexpr float Duration = 0.75f;  // seconds from one end to the other, unless an A/B test speeds it up

    void Restart() override;  // from 0, upwards
    void Stop() override;
    float Power() const { return power; }  // 0 to 1

private:
    void SetPowerTo(float end);

    float power = 0;
};

}  // namespace Tambrel
