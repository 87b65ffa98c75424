#include "services/data/rewards/RewardItems.h"

#include "engine/core/Text.h"
#include "engine/drawing/Picture.h"
#include "engine/resources/Resources.h"
#include "services/ServicesHub.h"
#include "services/ads/AdPlacements.h"
#include "services/assets/IAssetServices.h"
#include "services/assets/Paths.h"
#include "services/assets/ScreenAssets.h"
#include "services/data/DataHub.h"
#include "services/data/TargetsData.h"
#include "services/player/ICurrencyService.h"
#include "services/player/Skins.h"
#include "services/shop/IShopService.h"

#include <algorithm>
#include <array>

using namespace Engine;

namespace Tambrel {

void TicketsRewardItem::Describe(Describer<TicketsRewardItem>& type) { ENGINE_FIELDS(TicketsRewardItem, rewardAmount); }

std::shared_ptr<Picture> TicketsRewardItem::GetIcon() const {
    return Resources::Load<Picture>(Paths::Common::TextureTickets);
}

std::string TicketsRewardItem::GetRewardName() const { return RewardedVideoRewards::GetWithTicketsCount(rewardAmount); }

bool TicketsRewardItem::TryGive() const {
    ServicesHub::Instance().CurrencyService().EarnMoney(rewardAmount);
    return true;
}

namespace RewardItemTypesPicker {

template <class T>
static std::vector<T> GetAvailableTypes() {
    static constexpr std::array leftOut = {"bonus", "kitchen", "pirates", "isles", "none"};
    std::vector<T> types = ValuesOf<T>();
    std::erase_if(types, [](T type) {
        const std::string name = ToLower(NameOf(type));
        const auto isIn = [&](const auto& items) { return std::ranges::count(items, InventoryItem(type)) > 0; };
        return std::ranges::any_of(leftOut, [&](const char* word) { return name.find(word) != std::string::npos; }) ||
               isIn(Skins::StartingInventoryItems()) || isIn(Skins::UnicornItems());
    });
    return types;
}

std::vector<CannonSkinType> GetCannonSkinTypes() { return GetAvailableTypes<CannonSkinType>(); }
std::vector<GrindableType> GetGrindableTypes() { return GetAvailableTypes<GrindableType>(); }
std::vector<GrinderSkinType> GetGrinderSkinTypes() { return GetAvailableTypes<GrinderSkinType>(); }

std::vector<TargetType> GetTargetTypes() {
    std::vector<TargetType> types = GetTypesBySet(TargetTypeSet::Common);
    for (const TargetType owned : DataHub::Targets().targetsUnlockedByDefault) std::erase(types, owned);
    return types;
}

}  // namespace RewardItemTypesPicker

std::shared_ptr<Picture> InventoryRewardItemAsset::GetIcon() const {
    return ServicesHub::Instance().AssetServices().Shop().LoadIcon(*CreateInventoryItem());
}

std::string InventoryRewardItemAsset::GetRewardName() const {
    return RewardedVideoRewards::GetWithInventoryItem(*CreateInventoryItem());
}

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
