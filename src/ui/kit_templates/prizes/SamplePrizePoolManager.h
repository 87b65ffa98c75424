#pragma once
#include "ui/kit_templates/prizes/PrizeInfo.h"
#include "ui/kit_templates/prizes/PrizePool.h"

namespace Kit {

ENGINE_ENUM(PrizeList, int, Cats = 0, Dogs = 1, Skins = 2, Specials = 3)

// How a game makes a pool of its own: its lists as an enumeration, and prizes with looks.
class SamplePrizePoolManager final : public PrizePool<PrizeList, PrizeInfo, SamplePrizePoolManager> {
public:
    static void Describe(Engine::Describer<SamplePrizePoolManager>& type) { type.Base<PrizePool>(); }
};

}  // namespace Kit
