#include "services/shop/IShopService.h"

#include "engine/text/Format.h"

namespace Tambrel {

std::string ShopItem::ToString() const {
    const auto text = [](bool is) { return is ? "True" : "False"; };
    return Engine::Format("{0} Unlocked: {1} New: {2}", InventoryItem.ToString(), text(IsUnlocked), text(IsNew));
}

}  // namespace Tambrel
