#pragma once
#include "ui/kit/rewards/ShopViewBase.h"

namespace Kit {

// The stall behind the three offers.
class ThreeItemShopView : public ShopViewBase {
public:
    static void Describe(Engine::Describer<ThreeItemShopView>& type);
};

}  // namespace Kit
