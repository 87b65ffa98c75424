#pragma once
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"
#include "services/inventory/InventoryItem.h"

namespace Tambrel {

class IShopService;
class ShopItemsScroll;
class ShopItemView;
class ShopTabButtonHandler;
struct ShopItem;

// A tab for each kind of thing. The pages show the current one's.
class ShopTabsHandler final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ShopTabsHandler>& type);

    struct ShopTabSettings {
        static void Describe(Engine::Describer<ShopTabSettings>& type);

        InventoryItemType itemType = InventoryItemType::None;
        Engine::Ref<ShopTabButtonHandler> buttonHandler;
    };

    // Opens at the item if there is one, or else at that tab; None leaves it to the template.
    void Init(const ShopItem* itemToHighlight, InventoryItemType tabToOpen);
    ShopItemView* ShowItem(const ShopItem& item, Engine::Delegate<> onComplete);  // null when it has no cell

    const ShopTabSettings* CurrentTab() const { return currentTab; }  // null before Init

    Engine::Event<const ShopTabSettings*, const ShopTabSettings&> OnTabChanged;  // from none at first

private:
    void OnWake() override;

    const ShopTabSettings& FindTab(InventoryItemType type) const;
    void ChangeTab(const ShopTabSettings& tab);
    void RefreshTabButtons();

    // Set in the template
    Engine::Ref<ShopItemsScroll> itemsScroll;
    InventoryItemType initialTabType = InventoryItemType::Grindable;
    std::vector<ShopTabSettings> tabsSettings;

    IShopService* shop = nullptr;
    const ShopTabSettings* currentTab = nullptr;
    Engine::Subscriptions clicks;
};

}  // namespace Tambrel
