/*
 * Joins the fixed shelves of the asset with the player's preferences to make gallery tabs. Open
 * and Select only write preferences, and Tabs reads them afresh on each call, so a list made
 * earlier goes stale and has to be asked for again.
 */
#include "samples/kit/KitCollection.h"

#include "framework/state/CustomPrefs.h"

using namespace Engine;

namespace Tambrel {

void KitCollection::Shelf::Describe(Describer<Shelf>& type) { ENGINE_FIELDS(Shelf, name, icon, price, items); }

void KitCollection::Describe(Describer<KitCollection>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(KitCollection, shelves);
}
ENGINE_REGISTER(KitCollection);

std::vector<Kit::GalleryTabData> KitCollection::Tabs() const {
    std::vector<Kit::GalleryTabData> tabs;
    for (const Shelf& shelf : shelves) {
        Kit::GalleryTabData& tab = tabs.emplace_back();
        tab.icon = shelf.icon;
        tab.randomUnlockPrice = shelf.price;
        tab.fillMode = Kit::GalleryFillMode::Fit;
        for (int i = 0; i < std::ssize(shelf.items); ++i) {
            Kit::GalleryItemData& item = *tab.itemsData.emplace_back(std::make_shared<Kit::GalleryItemData>());
            item.icon = shelf.items[i];
            // The first item counts as opened whatever is stored; the others depend on the flag
            // that Open writes.
            item.isOpened = i == 0 || CustomPrefs::GetBool(shelf.OpenedKey(i));
            // Of four items only i = 3 is premium. A lone item is both opened and premium.
            item.isPremium = i + 1 == std::ssize(shelf.items);
            item.isSelected = i == CustomPrefs::GetInt(shelf.SelectedKey());
        }
    }
    return tabs;
}

void KitCollection::Open(int tab, int index) const { CustomPrefs::SetBool(shelves.at(tab).OpenedKey(index), true); }

void KitCollection::Select(int tab, int index) const { CustomPrefs::SetInt(shelves.at(tab).SelectedKey(), index); }

std::optional<KitCollection::Item> KitCollection::FirstClosedItem() const {
    const std::vector<Kit::GalleryTabData> tabs = Tabs();
    for (int tab = 0; tab < std::ssize(tabs); ++tab) {
        for (int i = 0; i < std::ssize(tabs[tab].itemsData); ++i) {
            const Kit::GalleryItemData& item = *tabs[tab].itemsData[i];
            // Of items 0 to 3 only 1 and 2 can be returned. When no such item is left on any
            // shelf, the result is empty and the caller needs another reward.
            if (!item.isOpened && !item.isPremium) return Item{tab, i, item.icon};
        }
    }
    return std::nullopt;
}

}  // namespace Tambrel
