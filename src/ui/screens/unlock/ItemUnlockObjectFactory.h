#pragma once
#include "engine/maths/Geometry.h"
#include "engine/scene/SceneObject.h"
#include "services/inventory/InventoryItem.h"

#include <array>

namespace Tambrel {

class IAssetServices;

// A won thing, ready to be shown. It stands at the scene's root, and whoever asked for it destroys it.
struct ItemUnlockObject {
    Engine::Ref<Engine::SceneObject> sceneObject;  // its origin is half-way up the meshes
    Engine::Vector3 bottomLocalPosition{0};
};

// Makes things to look at from the templates that the game plays with.
class ItemUnlockObjectFactory {
public:
    static constexpr std::array UpsideDownGrindables = {
        GrindableType::Bolt,  GrindableType::Bomb,   GrindableType::Candle, GrindableType::Flashlight,
        GrindableType::Oscar, GrindableType::Pencil, GrindableType::Pin};
    static std::array<const Engine::Class*, 2> GrinderComponentTypesToDestroy();  // what would cut and spark

    explicit ItemUnlockObjectFactory(const IAssetServices& assets) : assets(assets) {}

    ItemUnlockObject Create(GrinderSkinType skin) const;
    ItemUnlockObject Create(CannonSkinType skin) const;
    ItemUnlockObject Create(GrindableType type) const;
    ItemUnlockObject Create(TargetType type) const;

    static ItemUnlockObject CreateMeshCenterWrapper(Engine::SceneObject& source);
    // The box between two opposite corners of a mesh's, in the source's space.
    static Engine::Bounds GetSourceBoundsAddition(const Engine::Transform& sourceTransform,
                                                  const Engine::Transform& meshTransform,
                                                  const Engine::Bounds& meshBounds);

private:
    const IAssetServices& assets;
};

}  // namespace Tambrel
