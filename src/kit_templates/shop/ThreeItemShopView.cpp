#include "kit_templates/shop/ThreeItemShopView.h"

namespace Kit {

void ThreeItemShopView::Describe(Engine::Describer<ThreeItemShopView>& type) { type.Base<ShopViewBase>(); }
ENGINE_REGISTER(ThreeItemShopView);

}  // namespace Kit
