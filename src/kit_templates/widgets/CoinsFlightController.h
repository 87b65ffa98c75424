#pragma once
#include "kit/widgets/CoinsFlightBase.h"

namespace Kit {

// Bursts of coins or stars. Several may be under way; all arrive at once when the controller is disabled.
class CoinsFlightController final : public CoinsFlightBase {
public:
    static void Describe(Engine::Describer<CoinsFlightController>& type) { type.Base<CoinsFlightBase>(); }
    CoinsFlightController() : CoinsFlightBase(5) {}

    void ProcessCoinsAnimation(const Engine::Transform& startTransform, Engine::Delegate<> onFinished) {
        Fly(startTransform, std::move(onFinished));
    }

private:
    void OnDisable() override;
};

}  // namespace Kit
