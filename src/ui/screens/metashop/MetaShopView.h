#pragma once
#include "attractions/prizes/ShopViewBase.h"

namespace Tambrel {

// The stall with its seller, behind the meta shop's offers.
class MetaShopView final : public Kit::ShopViewBase {
public:
    static void Describe(Engine::Describer<MetaShopView>& type);
};

}  // namespace Tambrel
