#pragma once
#include "engine/core/Subscriptions.h"
#include "services/scoring/IShootingService.h"
#include "services/scoring/LevelScore.h"

namespace Tambrel {

class IGameEventService;
class ILevelService;

// Gives each shot its strength when the aim is final: the better the toy and the aim, the more.
class ShootingService final : public IShootingService {
public:
    ShootingService(ILevelService& levels, IGameEventService& events);

    float Damage() const override { return damage; }
    void DecreaseDamage(float by) override { damage -= by; }

private:
    float DamageOf(AimZone zone) const;
    int TargetsCount() const;

    ILevelService& levels;
    Engine::Subscriptions subscriptions;
    float correctProgress = 0;  // of the toy that was ground last
    float damage = 0;
};

}  // namespace Tambrel
