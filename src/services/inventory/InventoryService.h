#pragma once
#include "services/inventory/InventoryItem.h"

namespace Tambrel {

class IPrefsService;

// What the player owns, in the order in which it came.
class IInventoryService {
public:
    virtual ~IInventoryService() = default;

    virtual void Load() = 0;  // what wasn't saved is forgotten
    virtual void Save() = 0;

    virtual const std::vector<InventoryItem>& GetAllItems() const = 0;
    virtual std::vector<InventoryItem> GetItems(InventoryItemType type) const = 0;
    virtual bool HasItem(const InventoryItem& item) const = 0;

    // Nothing can be owned twice; false then.
    virtual bool TryAddItem(const InventoryItem& item, bool save) = 0;
    virtual std::optional<InventoryItem> TryRemoveItem(const InventoryItem& item, bool save) = 0;
};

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
    std::string Stored() const;
    void CatchUp();

    IPrefsService& prefs;
    std::string lastStored;  // when we last read or wrote it
    std::vector<InventoryItem> items;
    // Items of a newer game than this one, or damaged ones. They go back to where they came from.
    std::vector<std::string> unknownItems;
};

}  // namespace Tambrel
