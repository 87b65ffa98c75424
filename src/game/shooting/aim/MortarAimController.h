#pragma once
#include "game/shooting/cannon/IAimController.h"

namespace Tambrel {

class CannonPower;
class MortarLevelAssetData;

// Raises and lowers the barrel with the power bar. The tap leaves it at the height of the zone that was met.
class MortarAimController final : public IAimController {
public:
    static void Describe(Engine::Describer<MortarAimController>& type) { type.Base<IAimController>(); }

    void FinishAim(Engine::Delegate<> onFinish) override;

private:
    void OnWake() override;
    void OnUpdate() override;
    void Raise(float degrees);

    const MortarLevelAssetData* levelData = nullptr;  // the level's
    Engine::Ref<CannonPower> power;
    Engine::Ref<Engine::Transform> barrel;
};

}  // namespace Tambrel
