#pragma once
#include "attractions/park/ParkTypes.h"
#include "engine/maths/Curve.h"
#include "framework/links/AssetLink.h"
#include "framework/singletons/AssetSingleton.h"
#include "framework/singletons/SerializableDictionary.h"

namespace Engine {
class Picture;
}

namespace Kit::Builder {

// One look of an item.
struct ItemVariant {
    static void Describe(Engine::Describer<ItemVariant>& type);

    const std::string& VariantId() const { return variantId; }
    ItemUnlockType UnlockType() const { return unlockType; }
    const std::shared_ptr<Engine::Picture>& Sprite() const { return sprite; }

    std::string variantId;
    ItemUnlockType unlockType = ItemUnlockType::None;
    std::shared_ptr<Engine::Picture> sprite;
};

// A thing to build, of which the player picks one look.
struct ItemData {
    static void Describe(Engine::Describer<ItemData>& type);

    const std::string& Id() const { return id; }
    int Price() const { return price; }
    const std::vector<ItemVariant>& Variants() const { return variants; }

    static bool ValidateVariants(const std::vector<ItemVariant>& newVariants);  // there are some, and no id twice

    std::string id;
    int price = 0;
    std::vector<ItemVariant> variants;
};

struct TrophyData {
    static void Describe(Engine::Describer<TrophyData>& type);

    std::string title;
    std::vector<Tambrel::AssetLink> levels;  // a template for each, from level 1 on
};

// How the finger moves the camera over the park.
struct BuilderScrollData {
    static void Describe(Engine::Describer<BuilderScrollData>& type);

    float WidthSensitivity() const { return widthSensitivity; }  // world units for a drag across the screen
    float Inertia() const { return inertia; }                    // the share of the speed that is left after a second
    float InertiaStopSpeed() const { return inertiaStopSpeed; }  // viewport units a second

    float widthSensitivity = 0, inertia = 0, inertiaStopSpeed = 0;
};

// All that a park offers.
class BuilderData final : public Tambrel::AssetSingleton<BuilderData> {
public:
    static void Describe(Engine::Describer<BuilderData>& type);

    const std::vector<ItemData>& ItemsUnlockOrder() const { return itemsUnlockOrder; }
    std::vector<std::string> GetAllItemIds() const;
    const ItemData& GetItemData(const std::string& itemId) const;  // an error unless there is exactly one

    const std::vector<std::string>& LocationIds() const { return locationIds; }
    // Visits begin at the first.
    const std::vector<std::string>& LocationIdsUnlockedByDefault() const { return locationIdsUnlockedByDefault; }

    std::vector<std::string> TrophyTypes() const;
    const std::string& TrophiesLocationId() const { return trophiesLocationId; }
    // Null for a type or a level that there isn't.
    const TrophyData* GetTrophyData(const std::string& type) const { return trophiesTypes.Find(type); }
    const Tambrel::AssetLink* GetTrophyTemplate(const std::string& type, int level) const;

    const BuilderScrollData& ScrollData() const { return scrollData; }
    const Engine::Gradient& BuilderBackgroundGradient() const { return builderBackgroundGradient; }

    // For whoever checks content: true when no id comes twice.
    static bool CheckItemsOrderDuplicates(const std::vector<ItemData>& order);
    static bool CheckForDuplicates(const std::vector<std::string>& ids);

private:
    std::vector<ItemData> itemsUnlockOrder;
    std::vector<std::string> locationIds, locationIdsUnlockedByDefault;
    Tambrel::SerializableDictionary<std::string, TrophyData> trophiesTypes;
    std::string trophiesLocationId;
    BuilderScrollData scrollData;
    Engine::Gradient builderBackgroundGradient;
};

}  // namespace Kit::Builder
