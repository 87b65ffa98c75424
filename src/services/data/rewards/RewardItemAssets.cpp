/*
 * Lets an asset that stands for one inventory item be shown, reported and handed out as a reward.
 * InventoryRewardItemAsset does this for all four classes below, working each time on the item
 * that CreateInventoryItem returns. Those classes add the one stored field that tells their items
 * apart.
 */
#include "services/data/rewards/RewardItemAssets.h"

#include "engine/drawing/Picture.h"
#include "services/ServicesHub.h"
#include "services/ads/RewardedVideoRewards.h"
#include "services/assets/IAssetServices.h"
#include "services/assets/ScreenAssets.h"
#include "services/shop/IShopService.h"

using namespace Engine;

namespace Tambrel {

// The item is used without a check, here and in the two methods below, so a class derived from
// this one must return an item from CreateInventoryItem. A reward without an item, such as
// tickets, can't be built on it.
std::shared_ptr<Picture> InventoryRewardItemAsset::GetIcon() const {
    return ServicesHub::Instance().AssetServices().Shop().LoadIcon(*CreateInventoryItem());
}

std::string InventoryRewardItemAsset::GetRewardName() const {
    return RewardedVideoRewards::GetWithInventoryItem(*CreateInventoryItem());
}

// TryUnlockItem answers with a pointer, and null is reported as false: nothing was given.
bool InventoryRewardItemAsset::TryGive() const {
    return ServicesHub::Instance().ShopService().TryUnlockItem(*CreateInventoryItem(), true) != nullptr;
}

void CannonSkinRewardItemAsset::Describe(Describer<CannonSkinRewardItemAsset>& type) {
    type.Base<InventoryRewardItemAsset>();
    ENGINE_FIELDS(CannonSkinRewardItemAsset, skinType);
}
ENGINE_REGISTER(CannonSkinRewardItemAsset);

void GrindableSkinRewardItemAsset::Describe(Describer<GrindableSkinRewardItemAsset>& type) {
    type.Base<InventoryRewardItemAsset>();
    ENGINE_FIELDS(GrindableSkinRewardItemAsset, grindableType);
}
ENGINE_REGISTER(GrindableSkinRewardItemAsset);

void GrinderSkinRewardItemAsset::Describe(Describer<GrinderSkinRewardItemAsset>& type) {
    type.Base<InventoryRewardItemAsset>();
    ENGINE_FIELDS(GrinderSkinRewardItemAsset, skinType);
}
ENGINE_REGISTER(GrinderSkinRewardItemAsset);

void TargetRewardItemAsset::Describe(Describer<TargetRewardItemAsset>& type) {
    type.Base<InventoryRewardItemAsset>();
    ENGINE_FIELDS(TargetRewardItemAsset, targetType);
}
ENGINE_REGISTER(TargetRewardItemAsset);

}  // namespace Tambrel
