#pragma once
#include "engine/describe/Class.h"

namespace Tambrel {

// An amount of tickets that differs each time.
struct CashRangeRewardData {
    static void Describe(Engine::Describer<CashRangeRewardData>& type);
    Engine::Vector2Int cashRange{100, 300};  // least and most
    int cashStep = 10;

    int Generate() const;
};

}  // namespace Tambrel
