#include "ui/screens/metashop/MetaShopView.h"

namespace Tambrel {

void MetaShopView::Describe(Engine::Describer<MetaShopView>& type) { type.Base<ShopViewBase>(); }
ENGINE_REGISTER(MetaShopView);

}  // namespace Tambrel
