#pragma once
#include "attractions/park/ParkTypes.h"
#include "engine/core/Dictionary.h"
#include "engine/resources/Template.h"
#include "engine/scene/Transform.h"
#include "framework/singletons/AssetSingleton.h"
#include "framework/singletons/SerializableDictionary.h"

namespace Kit::Builder {

// Where effects of an item appear, and which set of them.
struct ItemGroupVfxAnchor {
    static void Describe(Engine::Describer<ItemGroupVfxAnchor>& type);
    static std::vector<std::string> AllFxList();  // the shapes that there are

    Engine::Ref<Engine::Transform> anchor;
    std::string shape;
};

// The effects around items, by shape and occasion.
class BuilderVfxData final : public Tambrel::AssetSingleton<BuilderVfxData> {
public:
    static void Describe(Engine::Describer<BuilderVfxData>& type);

    // Null when there is no such effect.
    const Engine::Template* Get(const std::string& key, ItemGroupVfxType type) const;
    Engine::SceneObject* GetInstantiated(const ItemGroupVfxAnchor& anchor, ItemGroupVfxType type) const;

    std::vector<std::string> VfxKeys() const;

private:
    using Effects = Engine::Dictionary<ItemGroupVfxType, std::shared_ptr<Engine::Template>>;
    Tambrel::SerializableDictionary<std::string, Effects> vfx;
};

}  // namespace Kit::Builder
