#pragma once
#include "ui/kit_templates/prizes/PrizeInfo.h"
#include "ui/kit_templates/prizes/PrizePool.h"

namespace Kit {

// The pool for a game that knows its prizes by their ids.
class PrizePoolManager final : public PrizePool<std::string, SimplePrizeInfo, PrizePoolManager> {
public:
    static void Describe(Engine::Describer<PrizePoolManager>& type) { type.Base<PrizePool>(); }

    void SetPoolFromAbTest(const AbData& abData) override;  // in place of the asset's lists, until the run ends
};

}  // namespace Kit
