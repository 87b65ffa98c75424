#include "ui/screens/shop/ShopTabsHandler.h"

#include "engine/canvas/Button.h"
#include "services/ServicesHub.h"
#include "services/shop/IShopService.h"
#include "ui/screens/shop/ShopItemsScroll.h"
#include "ui/screens/shop/ShopTabButtonHandler.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

void ShopTabsHandler::ShopTabSettings::Describe(Describer<ShopTabSettings>& type) {
    ENGINE_FIELDS(ShopTabSettings, itemType, buttonHandler);
}

void ShopTabsHandler::Describe(Describer<ShopTabsHandler>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ShopTabsHandler, itemsScroll, initialTabType, tabsSettings);
}
ENGINE_REGISTER(ShopTabsHandler);

void ShopTabsHandler::OnWake() { shop = &ServicesHub::Instance().ShopService(); }

void ShopTabsHandler::Init(const ShopItem* itemToHighlight, InventoryItemType tabToOpen) {
    clicks.End();
    for (const ShopTabSettings& tab : tabsSettings) {
        clicks.Add(tab.buttonHandler->Button().Clicked, [this, &tab] {
            if (currentTab != &tab) ChangeTab(tab);
        });
    }
    if (!currentTab) {
        if (itemToHighlight) ShowItem(*itemToHighlight, {});
        else ChangeTab(FindTab(tabToOpen == InventoryItemType::None ? initialTabType : tabToOpen));
    }
    RefreshTabButtons();
}

ShopItemView* ShopTabsHandler::ShowItem(const ShopItem& item, Delegate<> onComplete) {
    const ShopTabSettings& tab = FindTab(item.InventoryItem.ItemType());
    const bool isTabChanged = currentTab != &tab;
    if (isTabChanged) ChangeTab(tab);
    else RefreshTabButtons();
    return itemsScroll->ShowItem(item, isTabChanged, std::move(onComplete));
}

const ShopTabsHandler::ShopTabSettings& ShopTabsHandler::FindTab(InventoryItemType type) const {
    const auto found = std::ranges::find(tabsSettings, type, &ShopTabSettings::itemType);
    if (found == tabsSettings.end()) throw InvalidOperation("The shop has no tab for " + NameOf(type) + ".");
    return *found;
}

void ShopTabsHandler::ChangeTab(const ShopTabSettings& tab) {
    const ShopTabSettings* oldTab = std::exchange(currentTab, &tab);
    if (oldTab) oldTab->buttonHandler->SetState(ShopTabButtonState::Inactive);
    tab.buttonHandler->SetState(ShopTabButtonState::Active);
    OnTabChanged.Raise(oldTab, tab);
    itemsScroll->Init(shop->GetItems(tab.itemType));
    RefreshTabButtons();
}

void ShopTabsHandler::RefreshTabButtons() {
    for (const ShopTabSettings& tab : tabsSettings) tab.buttonHandler->UpdateContent(shop->HasNewItems(tab.itemType));
}

}  // namespace Tambrel
