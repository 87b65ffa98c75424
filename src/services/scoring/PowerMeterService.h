#pragma once
namespace Tambrel {

class IShopService;

// Counts the player's hits on the strength tester.
class IPowerMeterService {
public:
    virtual ~IPowerMeterService() = default;

    virtual int MaxHits() const = 0;
    virtual int Hits() const = 0;
    virtual bool CanHit() const = 0;
    virtual bool TryHit() = 0;

    virtual bool HasLockedRewardItems() const = 0;  // it still has something to give
    virtual void Reset() = 0;
};

// The game's own; the kit's is in kit_templates/power_meter/.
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
