#include "kit_templates/prizes/PrizePoolManager.h"

namespace Kit {

ENGINE_REGISTER(PrizePoolManager);

void PrizePoolManager::SetPoolFromAbTest(const AbData& abData) {
    Pools pools;
    for (const auto& [list, ids] : abData) pools[list] = std::vector<SimplePrizeInfo>(ids.begin(), ids.end());
    SetPrizePools(std::move(pools));
}

ENGINE_REGISTER(SamplePrizePoolManager);

}  // namespace Kit
