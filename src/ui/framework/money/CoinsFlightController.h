#pragma once
#include "ui/kit/widgets/CoinsFlightBase.h"

namespace Tambrel {

// The flight of won money to the counter, one at a time.
class CoinsFlightController final : public Kit::CoinsFlightBase {
public:
    static void Describe(Engine::Describer<CoinsFlightController>& type) { type.Base<CoinsFlightBase>(); }
    CoinsFlightController() : CoinsFlightBase(7) {}

    // A flight that is under way arrives at once.
    void ProcessCoinsAnimation(const Engine::Transform& start, Engine::Delegate<> onFinish);
    bool IsAnimating() const;

private:
    void OnDestroy() override;
};

}  // namespace Tambrel
