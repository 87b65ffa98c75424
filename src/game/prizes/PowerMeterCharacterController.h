#pragma once
#include "attractions/prizes/PowerMeterCharacterBase.h"
#include "engine/core/Event.h"

namespace Tambrel {

// Swings the hammer whenever a hit starts.
class PowerMeterCharacterController final : public Kit::PowerMeterCharacterBase {
public:
    static void Describe(Engine::Describer<PowerMeterCharacterController>& type) {
        type.Base<PowerMeterCharacterBase>();
    }

private:
    void OnEnable() override;
    void OnDisable() override { hitStarted.End(); }
    void OnDestroy() override { StopCharacter(); }

    Engine::Subscription hitStarted;
};

}  // namespace Tambrel
