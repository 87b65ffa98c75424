#pragma once
#include "engine/scene/Component.h"

namespace Kit {

// The halos below it, named "..._halo", swell in a wave from bulb to bulb.
class LightBulbsController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<LightBulbsController>& type) { type.Base<Component>(); }

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;

    std::vector<Engine::Ref<Engine::Transform>> bulbHalos;  // from left to right
};

}  // namespace Kit
