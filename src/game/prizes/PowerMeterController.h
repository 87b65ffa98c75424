#pragma once
#include "attractions/prizes/PowerMeterControllerBase.h"

namespace Tambrel {

class IGameEventService;
class IPowerMeterService;
class PowerMeterRewardSlot;

// The strength machine. It draws its prizes when it wakes, and answers each OnHitStart with an OnHitFinish.
class PowerMeterController final : public Kit::PowerMeterControllerBase {
public:
    static void Describe(Engine::Describer<PowerMeterController>& type);

    PowerMeterRewardSlot& GetSlot(int index) const;  // the first hit reaches slot 0

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override { hitStarted.End(); }
    void OnDestroy() override { StopMachine(); }

    int Hits() const override;
    void SlotAnimation_Complete(Engine::TrackEntry& entry) override;
    void PowerMeterAnimation_Complete(Engine::TrackEntry& entry) override;

    std::vector<Engine::Ref<PowerMeterRewardSlot>> slots;  // set in the template

    IGameEventService* gameEventService = nullptr;
    IPowerMeterService* powerMeterService = nullptr;
    Engine::Subscription hitStarted;
};

}  // namespace Tambrel
