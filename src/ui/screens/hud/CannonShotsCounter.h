#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

namespace Tambrel {

class BossModeController;

// How many toys are left to shoot at the boss. Other levels have no such counter.
class CannonShotsCounter final : public Engine::Component {
public:
    static void Describe(Engine::Describer<CannonShotsCounter>& type);

    void SetAmount(int newAmount, bool shouldAnimate);

private:
    void OnWake() override;
    void OnUpdate() override;

    Engine::Ref<Engine::Label> amountLabel;  // set in the template

    Engine::Ref<BossModeController> bossModeController;
    Engine::Vector3 initialLocalScale{1};
    int savedAmount = 0;
};

}  // namespace Tambrel
