#pragma once
#include "services/inventory/IInventoryService.h"

namespace Tambrel {

class IPrefsService;

class InventoryService final : public IInventoryService {
public:
    explicit InventoryService(IPrefsService& prefs);

    void Load() override;
    void Save() override;

    const std::vector<InventoryItem>& GetAllItems() const override { return items; }
    std::vector<InventoryItem> GetItems(InventoryItemType type) const override;
    bool HasItem(const InventoryItem& item) const override;
    bool TryAddItem(const InventoryItem& item, bool save) override;
    std::optional<InventoryItem> TryRemoveItem(const InventoryItem& item, bool save) override;

private:
    IPrefsService& prefs;
    std::vector<InventoryItem> items;
    // Items of a newer game than this one, or damaged ones. They go back to where they came from.
    std::vector<std::string> unknownItems;
};

}  // namespace Tambrel
