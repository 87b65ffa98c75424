#pragma once
#include "engine/core/DateTime.h"

#include <memory>
#include <vector>

namespace Tambrel {

struct RouletteRewardInfo;

// The wheel of fortune: a new set of rewards and a free spin come twice a day.
class IRouletteService {
public:
    virtual ~IRouletteService() = default;

    virtual bool IsUnlocked() const = 0;
    virtual bool IsRouletteRefreshed() const = 0;  // a free spin waits
    virtual std::vector<std::shared_ptr<RouletteRewardInfo>> LastRewardData() const = 0;
    virtual Engine::TimeSpan TimeUntilRefresh() const = 0;

    virtual bool TryRefresh() = 0;
    virtual void SetFreeSpinUnavailable() = 0;

    // Once after each refresh the wheel comes by itself.
    virtual bool ShouldShowRouletteAutomatically() = 0;
    virtual void WriteRouletteShow() = 0;
};

}  // namespace Tambrel
