#pragma once
#include "framework/events/EventAggregator.h"

namespace Kit {

// The kit's; the game's own is in services/scoring/.
// Counts the hits of one visit, for the screen and the machine.
class PowerMeterService {
public:
    virtual ~PowerMeterService() = default;

    int MaxHits() const { return maxHits; }
    int Hits() const { return hits; }

    virtual bool CanHit() const { return hits < maxHits; }
    virtual void Reset() { hits = 0; }
    virtual bool TryHit() {
        if (!CanHit()) return false;
        ++hits;
        return true;
    }

private:
    int maxHits = 3, hits = 0;
};

// Through the EventDispatcher: the screen starts a hit, and the machine finishes it. The first one is 1.
struct PowerMeterOnHitStart : Tambrel::IEvent {
    explicit PowerMeterOnHitStart(int hitCount) : hitCount(hitCount) {}
    int hitCount;
};

struct PowerMeterOnHitFinish : Tambrel::IEvent {
    explicit PowerMeterOnHitFinish(int hitCount) : hitCount(hitCount) {}
    int hitCount;
};

}  // namespace Kit
