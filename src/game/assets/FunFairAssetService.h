#pragma once
#include "services/assets/AssetServiceBase.h"
#include "services/data/FunFairData.h"

namespace Engine {
class SceneObject;
class Transform;
}  // namespace Engine

namespace Tambrel {

class FunFairController;
class FunFairVariantCell;
struct ItemGroupVfxAnchor;

// What the fun fair is made of. A thing whose template is missing is an error that names the template.
class FunFairAssetService : public AssetServiceBase {
public:
    FunFairController& InstantiateFunFair(Engine::Transform* parent) const;
    std::shared_ptr<Engine::Picture> LoadItemVariantSprite(const std::string& itemId,
                                                           const std::string& variantId) const;
    Engine::SceneObject& InstantiateItemGroupVfx(const ItemGroupVfxAnchor& anchor, ItemGroupVfxType type) const;
    Engine::SceneObject& InstantiateLocationUnlockVfx(Engine::Transform* parent) const;
    FunFairVariantCell& InstantiateVariantCell(ItemUnlockType type, Engine::Transform* parent) const;
    Engine::Transform& InstantiateFreeLookTutorialFinger(Engine::Transform* parent) const;
};

}  // namespace Tambrel
