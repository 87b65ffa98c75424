#pragma once

namespace Tambrel {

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

}  // namespace Tambrel
