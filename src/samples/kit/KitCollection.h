#pragma once
#include "engine/drawing/Picture.h"
#include "kit_templates/gallery/GallerySettings.h"

namespace Tambrel {

// What there is to collect in the sample game. What the player owns and has chosen is in the preferences.
class KitCollection final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<KitCollection>& type);

    std::vector<Kit::GalleryTabData> Tabs() const;  // as they are now
    void Open(int tab, int index) const;
    void Select(int tab, int index) const;

    struct Item {
        int tab, index;
        std::shared_ptr<Engine::Picture> picture;
    };
    std::optional<Item> FirstClosedItem() const;

private:
    struct Shelf {
        static void Describe(Engine::Describer<Shelf>& type);

        std::string OpenedKey(int index) const { return "kit_opened_" + name + "_" + std::to_string(index); }
        std::string SelectedKey() const { return "kit_selected_" + name; }

        std::string name;
        std::shared_ptr<Engine::Picture> icon;
        int price = 0;
        std::vector<std::shared_ptr<Engine::Picture>> items;  // the first is owned from the start, the last is premium
    };

    std::vector<Shelf> shelves;
};

}  // namespace Tambrel
