/*
 * Connects an inventory reward to the game's services, which are looked up at each call: its icon
 * comes from the shop assets, and giving it goes through the shop service.
 */
#include "game/services/data/rewards/InventoryRewardItem.h"

#include "engine/drawing/Picture.h"
#include "game/services/ServicesHub.h"
#include "game/services/assets/IAssetServices.h"
#include "game/services/assets/ScreenAssets.h"
#include "game/services/shop/IShopService.h"

namespace Tambrel {

std::shared_ptr<Engine::Picture> InventoryRewardItem::GetIcon() const {
    return ServicesHub::Instance().AssetServices().Shop().LoadIcon(item);
}

// A null result from the shop means that nothing was given.
bool InventoryRewardItem::TryGive() const {
    return ServicesHub::Instance().ShopService().TryUnlockItem(item, true) != nullptr;
}

}  // namespace Tambrel
