#pragma once
#include "game/sounds/EventSounds.h"

namespace Tambrel {

// The bang, the whistling flight, and whatever breaks or complains.
class ShootingGallerySoundsController final : public EventSounds {
public:
    static void Describe(Engine::Describer<ShootingGallerySoundsController>& type) { type.Base<EventSounds>(); }

private:
    void Listen(IGameEventService& events) override;
    void OnStart() override;
    void OnDisable() override;

    void BreakTarget(const ShootGrindableHitInfo& hit);
    void EndShot(const ShootFinishEventInfo& shot);
    AudioKeys::Key HitSound(const TargetDef* target) const;
    AudioKeys::Key InTurn(const auto& keys) const { return keys[shots % keys.size()]; }

    Engine::Ref<IAudioSourceWrapper> flightLoop;
    size_t shots = 0;
};

}  // namespace Tambrel
