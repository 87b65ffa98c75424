#pragma once
#include "services/scoring/IPowerMeterService.h"

namespace Tambrel {

class IShopService;

class PowerMeterService final : public IPowerMeterService {
public:
    explicit PowerMeterService(IShopService& shop) : shop(shop) {}

    int MaxHits() const override { return 3; }
    int Hits() const override { return hits; }
    bool CanHit() const override { return hits < MaxHits(); }
    bool TryHit() override;
    bool HasLockedRewardItems() const override;
    void Reset() override { hits = 0; }

private:
    IShopService& shop;
    int hits = 0;
};

}  // namespace Tambrel
