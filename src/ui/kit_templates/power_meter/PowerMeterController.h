#pragma once
#include "attractions/prizes/PowerMeterControllerBase.h"
#include "ui/kit_templates/power_meter/PowerMeterReward.h"

namespace Kit {

class PowerMeterRewardSlot;
class PowerMeterService;

// The strength machine. It answers each PowerMeterOnHitStart with a PowerMeterOnHitFinish.
class PowerMeterController : public PowerMeterControllerBase {
public:
    static void Describe(Engine::Describer<PowerMeterController>& type);

    virtual PowerMeterRewardSlot& GetSlot(int index) const;  // the first hit reaches slot 0

    // It stands as new, whatever the last visit has left of it.
    virtual void Initialize(const std::vector<PowerMeterReward>& rewards,
                            std::shared_ptr<const PowerMeterService> powerMeterService);

protected:
    void OnEnable() override;
    void OnDisable() override;

    int Hits() const override;
    void SlotAnimation_Complete(Engine::TrackEntry& entry) override;

private:
    struct RestingPart {
        Engine::Ref<Engine::Transform> part;
        Engine::Vector3 position, scale;
        Engine::Quaternion rotation;
        bool isActive;
    };

    void ReturnToRest();

    std::vector<Engine::Ref<PowerMeterRewardSlot>> slots;  // set in the template

    std::shared_ptr<const PowerMeterService> service;
    std::vector<RestingPart> rest;  // all that is below it, as the template has it
    Engine::Subscription hitStarted;
};

}  // namespace Kit
