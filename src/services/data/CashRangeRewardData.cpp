#include "services/data/CashRangeRewardData.h"

#include "engine/maths/Random.h"

namespace Tambrel {

void CashRangeRewardData::Describe(Engine::Describer<CashRangeRewardData>& type) {
    type.Field("cashRange", &CashRangeRewardData::cashRange);
    type.Field("cashStep", &CashRangeRewardData::cashStep);
}

int CashRangeRewardData::Generate() const {
    if (cashStep <= 0) return cashRange.y;
    const int steps = (cashRange.y - cashRange.x) / cashStep;
    return cashRange.x + Engine::Random::Shared().Int(0, steps + 1) * cashStep;
}

}  // namespace Tambrel
