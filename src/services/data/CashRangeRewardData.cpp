#include "services/data/CashRangeRewardData.h"

#include "engine/maths/Random.h"

namespace Tambrel {

void CashRangeRewardData::Describe(Engine::Describer<CashRangeRewardData>& type) {
    ENGINE_FIELDS(CashRangeRewardData, cashRange, cashStep);
}

int CashRangeRewardData::Generate() const {
    if (cashStep <= 0) return cashRange.y;
    const int steps = (cashRange.y - cashRange.x) / cashStep;
    return cashRange.x + Engine::Random::Shared().Int(0, steps + 1) * cashStep;
}

}  // namespace Tambrel
