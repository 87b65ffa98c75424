#pragma once
#include "engine/scene/Component.h"

#include <optional>

namespace Tambrel {

class ItemGroup;
class LocationController;

// Where an item stands.
struct ItemQueryData {
    std::string itemId;
    LocationController* parentLocationController;
    ItemGroup* itemGroup;
};

// The root of the fun fair.
class FunFairController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<FunFairController>& type) { type.Base<Component>(); }

    std::optional<ItemQueryData> QueryItem(const std::string& itemId) const;
    LocationController* FindLocationController(const std::string& locationId) const;

private:
    void OnWake() override;
    void OnDisable() override;

    std::vector<Engine::Ref<LocationController>> locationItemsControllers;
};

}  // namespace Tambrel
