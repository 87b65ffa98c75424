#pragma once
#include "attractions/prizes/PowerMeterCharacterBase.h"
#include "attractions/prizes/PowerMeterControllerBase.h"
#include "attractions/prizes/PowerMeterSlotBase.h"
#include "engine/core/Event.h"
#include "kit_templates/power_meter/PowerMeterReward.h"

namespace Engine {
class SpriteRenderer;
}

namespace Kit {

class PowerMeterService;

// One reward on the strength machine: its picture, and for money how much.
class PowerMeterRewardSlot : public PowerMeterSlotBase {
public:
    static void Describe(Engine::Describer<PowerMeterRewardSlot>& type);

    virtual void Initialize(const PowerMeterReward& currentRewardItem);
    const PowerMeterReward& RewardItem() const { return rewardItem; }

private:
    Engine::Ref<Engine::SpriteRenderer> image;  // set in the template
    PowerMeterReward rewardItem;
};

// The kit's; the game's own is in game/prizes/.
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
