#pragma once
#include "kit_templates/prizes/PrizeInfo.h"
#include "kit_templates/prizes/PrizePool.h"

namespace Kit {

// The pool for a game that knows its prizes by their ids.
class PrizePoolManager final : public PrizePool<std::string, SimplePrizeInfo, PrizePoolManager> {
public:
    static void Describe(Engine::Describer<PrizePoolManager>& type) { type.Base<PrizePool>(); }

    void SetPoolFromAbTest(const AbData& abData) override;  // in place of the asset's lists, until the run ends
};

ENGINE_ENUM(PrizeList, int, Cats = 0, Dogs = 1, Skins = 2, Specials = 3)

// How a game makes a pool of its own: its lists as an enumeration, and prizes with looks.
class SamplePrizePoolManager final : public PrizePool<PrizeList, PrizeInfo, SamplePrizePoolManager> {
public:
    static void Describe(Engine::Describer<SamplePrizePoolManager>& type) { type.Base<PrizePool>(); }
};

}  // namespace Kit
