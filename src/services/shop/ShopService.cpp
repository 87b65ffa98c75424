#include "services/shop/ShopService.h"

#include "engine/core/Text.h"
#include "services/data/DataHub.h"
#include "services/data/ShopData.h"
#include "services/data/TargetsData.h"
#include "services/events/GameEvents.h"
#include "services/inventory/InventoryService.h"
#include "services/player/ICurrencyService.h"
#include "services/player/IPlayerDataService.h"
#include "services/player/Skins.h"
#include "services/time/TimeService.h"

#include <algorithm>
#include <array>

using namespace Engine;

namespace Tambrel {

namespace {

constexpr std::array ItemTypesUnlockableWithMoney = {InventoryItemType::Grindable, InventoryItemType::Cannon,
                                                     InventoryItemType::Grinder, InventoryItemType::Target};

bool IsUnicorn(const ShopItem& item) {
    return std::ranges::find(Skins::UnicornItems(), item.InventoryItem) != Skins::UnicornItems().end();
}

}  // namespace

ShopService::ShopService(IInventoryService& inventory, IPlayerDataService& player, ICurrencyService& currency,
                         IGameEventService& events, ITimeService& time, IPrefsService& prefs)
    : inventory(inventory),
      player(player),
      currency(currency),
      events(events),
      time(time),
      data(DataHub::Shop()),
      rewards(prefs, *this) {
    for (const InventoryItemType type : {InventoryItemType::Cannon, InventoryItemType::Grindable,
                                         InventoryItemType::Grinder, InventoryItemType::Target}) {
        for (const auto& reward : data.GetRewardItems(type)) {
            if (const std::optional<InventoryItem> item = reward->CreateInventoryItem()) AddItem(*item);
        }
    }
    for (const InventoryItem& item : Skins::StartingInventoryItems()) AddItem(item);
    for (const TargetType target : DataHub::Targets().targetsUnlockedByDefault) AddItem(target);
    for (const InventoryItem& item : Skins::UnicornItems()) AddItem(item);
    Sort();

    for (const InventoryItem& item : Skins::StartingInventoryItems()) TryUnlockItem(item, false);
    for (const InventoryItem& item : Skins::UnicornItems()) TryUnlockItem(item, false);
}

bool ShopService::Sells(const InventoryItem& item) {
    static constexpr std::array exclusions = {"kitchen", "pirate", "boss", "surprise", "isles"};
    const std::string name = ToLower(item.AsEnum().Name());
    return name != "none" &&
           std::ranges::none_of(exclusions, [&](const char* word) { return name.find(word) != std::string::npos; });
}

void ShopService::AddItem(const InventoryItem& item) {
    const auto isSame = [&](const std::unique_ptr<ShopItem>& other) { return other->InventoryItem == item; };
    if (!Sells(item) || std::ranges::any_of(items, isSame)) return;
    items.push_back(std::make_unique<ShopItem>(ShopItem{item, inventory.HasItem(item)}));
    sorted.push_back(items.back().get());
}

void ShopService::Sort() {
    std::ranges::stable_sort(sorted, std::greater(),
                             [](const ShopItem* item) { return std::pair(IsUnicorn(*item), item->IsUnlocked); });
}

std::vector<ShopItem*> ShopService::GetItems(InventoryItemType type) const {
    std::vector<ShopItem*> found = sorted;
    std::erase_if(found, [type](const ShopItem* item) { return item->InventoryItem.ItemType() != type; });
    return found;
}

std::vector<ShopItem*> ShopService::GetUnlockedItems(InventoryItemType type) const {
    std::vector<ShopItem*> found = GetItems(type);
    std::erase_if(found, [](const ShopItem* item) { return !item->IsUnlocked; });
    return found;
}

int ShopService::GetUnlockedCount(InventoryItemType type) const {
    return static_cast<int>(GetUnlockedItems(type).size());
}

bool ShopService::IsLocked(const InventoryItem& item) const {
    const auto found = std::ranges::find(sorted, item, &ShopItem::InventoryItem);
    return found != sorted.end() && !(*found)->IsUnlocked;
}

bool ShopService::IsItemSelectable(const ShopItem& item) const {
    return item.InventoryItem.ItemType() != InventoryItemType::Target;
}

bool ShopService::IsItemSelected(const ShopItem& item) const {
    const Skins& skins = player.Skins();
    switch (item.InventoryItem.ItemType()) {
        case InventoryItemType::Cannon: return item.InventoryItem == skins.CannonSkin();
        case InventoryItemType::Grindable: return item.InventoryItem == skins.GrindableSkin();
        case InventoryItemType::Grinder: return item.InventoryItem == skins.GrinderSkin();
        default: return false;
    }
}

bool ShopService::TrySelectItem(ShopItem& item) {
    if (!item.IsUnlocked || !IsItemSelectable(item)) return false;
    Skins& skins = player.Skins();
    switch (item.InventoryItem.ItemType()) {
        case InventoryItemType::Cannon: skins.SetCannonSkin(item.InventoryItem.AsCannonSkin()); break;
        case InventoryItemType::Grindable: skins.SetGrindableSkin(item.InventoryItem.AsGrindable()); break;
        default: skins.SetGrinderSkin(item.InventoryItem.AsGrinderSkin()); break;
    }
    events.ShopEvents.ItemSelected.Raise(item);
    return true;
}

ShopItem* ShopService::TryUnlockItem(const InventoryItem& item, bool select) {
    const auto found = std::ranges::find(sorted, item, &ShopItem::InventoryItem);
    if (found == sorted.end() || !inventory.TryAddItem(item, true)) return nullptr;

    ShopItem& unlocked = **found;
    unlocked.IsUnlocked = true;
    unlocked.IsNew = true;
    unlocked.UnlockedAt = time.GameTime();
    Sort();
    if (select) TrySelectItem(unlocked);
    events.ShopEvents.ItemUnlocked.Raise(unlocked);
    return &unlocked;
}

ShopItem* ShopService::TryUnlockRandomItem(InventoryItemType type, bool select) {
    const auto next = rewards.GetNextRewardItem(type);
    return next ? TryUnlockItem(*next->CreateInventoryItem(), select) : nullptr;
}

bool ShopService::HasNewItems() const { return std::ranges::any_of(sorted, &ShopItem::IsNew); }

bool ShopService::HasNewItems(InventoryItemType type) const {
    return std::ranges::any_of(GetItems(type), &ShopItem::IsNew);
}

std::vector<ShopItem*> ShopService::GetItemsToHighlight() const {
    std::vector<ShopItem*> found = sorted;
    std::erase_if(found, [](const ShopItem* item) { return !item->IsNew; });
    std::ranges::stable_sort(found, std::greater(), &ShopItem::UnlockedAt);
    return found;
}

void ShopService::ResetNewItems() {
    for (ShopItem* item : sorted) item->IsNew = false;
}

void ShopService::ResetNewItems(InventoryItemType type) {
    for (ShopItem* item : GetItems(type)) item->IsNew = false;
}

bool ShopService::CanUnlockWithMoney(InventoryItemType type) const {
    return std::ranges::find(ItemTypesUnlockableWithMoney, type) != ItemTypesUnlockableWithMoney.end();
}

bool ShopService::IsUnlockWithMoneyAvailable(InventoryItemType type) const {
    const bool isAffordable = currency.GetMoney() >= data.openNewTicketsCost;
    return CanUnlockWithMoney(type) && isAffordable && rewards.GetLockedCount(type) > 0;
}

std::vector<InventoryItemType> ShopService::GetItemTypesUnlockWithMoneyAvailable() const {
    std::vector<InventoryItemType> types(ItemTypesUnlockableWithMoney.begin(), ItemTypesUnlockableWithMoney.end());
    std::erase_if(types, [this](InventoryItemType type) { return !IsUnlockWithMoneyAvailable(type); });
    return types;
}

}  // namespace Tambrel
