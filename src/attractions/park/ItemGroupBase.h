#pragma once
#include "engine/scene/Component.h"

#include <optional>
#include <string>
#include <vector>

namespace Kit {

class ItemGroupBase;

// One look of a thing to build.
struct ItemGroupVariant {
    static void Describe(Engine::Describer<ItemGroupVariant>& type);

    void SetItemGroup(ItemGroupBase* group);
    std::optional<std::vector<std::string>> GetItemVariantIds() const;  // that the data has for its group's item

    Engine::Ref<ItemGroupBase> itemGroup;  // set by the group; templates leave it out
    std::string variantId;
    Engine::Ref<Engine::SceneObject> object;
};

// A place for one thing to build, with all its looks. At most one of them is to be seen.
class ItemGroupBase : public Engine::Component {
public:
    static void Describe(Engine::Describer<ItemGroupBase>& type);

    const std::string& ItemId() const { return itemId; }
    Engine::Transform& CameraAnchor() const { return *cameraAnchor; }
    const std::vector<ItemGroupVariant>& Variants() const { return variants; }
    size_t GetCount() const { return variants.size(); }

    void TryShowVariantImmediately(const std::string& variantId);

protected:
    void OnWake() override;
    void Preview(const std::string& variantId);  // lets it grow; an error unless exactly one is called so
    bool IsNamedForAds(size_t index) const;

private:
    friend struct ItemGroupVariant;
    virtual std::vector<std::string> ConfiguredVariantIds() const = 0;
    void SetAvailableRootsActive(bool active);

    // Set in the template
    std::string itemId;
    std::vector<ItemGroupVariant> variants;
    Engine::Ref<Engine::Transform> cameraAnchor;
    std::vector<Engine::Ref<Engine::SceneObject>> availableWhenVisibleRoots;
};

}  // namespace Kit
