#pragma once
#include "attractions/prizes/PowerMeterCharacterBase.h"
#include "attractions/prizes/PowerMeterControllerBase.h"
#include "attractions/prizes/PowerMeterSlotBase.h"
#include "engine/scene/Component.h"

namespace Engine {
class SpriteRenderer;
}

namespace Tambrel {

class IGameEventService;
class IPowerMeterService;
class IRewardItem;

// One prize on the strength machine. It shows tickets until it is given a thing.
class PowerMeterRewardSlot final : public Kit::PowerMeterSlotBase {
public:
    static void Describe(Engine::Describer<PowerMeterRewardSlot>& type);

    void Initialize(std::shared_ptr<const IRewardItem> item);

    const std::shared_ptr<const IRewardItem>& RewardItem() const { return rewardItem; }

private:
    Engine::Ref<Engine::SpriteRenderer> spriteRenderer;  // set in the template

    std::shared_ptr<const IRewardItem> rewardItem;
};

// The game's own; the kit's is in kit_templates/power_meter/.
// The strength machine. It draws its prizes when it wakes, and answers each OnHitStart with an OnHitFinish.
class PowerMeterController final : public Kit::PowerMeterControllerBase {
public:
    static void Describe(Engine::Describer<PowerMeterController>& type);

    PowerMeterRewardSlot& GetSlot(int index) const;  // the first hit reaches slot 0

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDestroy() override { StopMachine(); }

    int Hits() const override;
    void SlotAnimation_Complete(Engine::TrackEntry& entry) override;
    void PowerMeterAnimation_Complete(Engine::TrackEntry& entry) override;

    std::vector<Engine::Ref<PowerMeterRewardSlot>> slots;  // set in the template

    IGameEventService* gameEventService = nullptr;
    IPowerMeterService* powerMeterService = nullptr;
};

// Swings the hammer whenever a hit starts.
class PowerMeterCharacterController final : public Kit::PowerMeterCharacterBase {
public:
    static void Describe(Engine::Describer<PowerMeterCharacterController>& type) {
        type.Base<PowerMeterCharacterBase>();
    }

private:
    void OnEnable() override;
    void OnDestroy() override { StopCharacter(); }
};

// The place where the strength machine stands.
class PowerMeterRoomController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<PowerMeterRoomController>& type);

    Engine::Transform& CameraAnchor() const { return *cameraAnchor; }
    PowerMeterController& PowerMeter() const;
    PowerMeterCharacterController& Character() const;

private:
    void OnWake() override;

    Engine::Ref<Engine::Transform> cameraAnchor;  // set in the template
    Engine::Ref<PowerMeterController> powerMeter;
    Engine::Ref<PowerMeterCharacterController> character;
};

}  // namespace Tambrel
