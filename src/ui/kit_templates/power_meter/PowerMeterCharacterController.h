/*
 * Joins the shared hammer character to the hit event; the subscription is held from OnEnable to
 * OnDisable, so a disabled character gets no hits.
 */
#pragma once
#include "attractions/prizes/PowerMeterCharacterBase.h"
#include "engine/core/Event.h"

namespace Kit {

// Swings the hammer at each PowerMeterOnHitStart.
class PowerMeterCharacterController : public PowerMeterCharacterBase {
public:
    static void Describe(Engine::Describer<PowerMeterCharacterController>& type) {
        type.Base<PowerMeterCharacterBase>();
    }

protected:
    void OnEnable() override;
    void OnDisable() override;

private:
    Engine::Subscription hitStarted;
};

}  // namespace Kit
