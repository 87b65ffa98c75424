#pragma once
#include "attractions/prizes/ShopViewBase.h"

namespace Kit {

// The stall behind the three offers.
class ThreeItemShopView : public ShopViewBase {
public:
    static void Describe(Engine::Describer<ThreeItemShopView>& type);
};

}  // namespace Kit
