/*
 * Supplies the parts of the fun fair. Each method works out a template or picture path, from ids
 * or types where there is a choice, and leaves copying or loading to shared helpers. Copies go
 * under the parent that the caller names, while a loaded picture is only handed back.
 */
#include "game/assets/FunFairAssetService.h"

#include "game/fair/scene/FunFairController.h"
#include "game/fair/scene/ItemGroupVfx.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/assets/Paths.h"
#include "ui/screens/funfair/FunFairVariantCell.h"

using namespace Engine;

namespace Tambrel {

FunFairController& FunFairAssetService::InstantiateFunFair(Transform* parent) const {
    return CopyOfTemplate<FunFairController>(Paths::FunFair::Main, parent);
}

std::shared_ptr<Picture> FunFairAssetService::LoadItemVariantSprite(const std::string& itemId,
                                                                    const std::string& variantId) const {
    return LoadSprite(Paths::FunFair::GetVariantIconPath(itemId, variantId));
}

// The anchor is used twice. Its shape for this type, together with the type, picks the template,
// and its transform becomes the parent, so the effect appears where the item group has its anchor.
SceneObject& FunFairAssetService::InstantiateItemGroupVfx(const ItemGroupVfxAnchor& anchor,
                                                          ItemGroupVfxType type) const {
    return CopyOfTemplate(Paths::Vfx::FunFair::Get(anchor.GetShape(type), type), &anchor.Anchor());
}

SceneObject& FunFairAssetService::InstantiateLocationUnlockVfx(Transform* parent) const {
    return CopyOfTemplate(Paths::Vfx::FunFair::LocationUnlock, parent);
}

// The unlock type picks the path, and the template found there has to carry a
// `FunFairVariantCell`.
FunFairVariantCell& FunFairAssetService::InstantiateVariantCell(ItemUnlockType type, Transform* parent) const {
    return CopyOfTemplate<FunFairVariantCell>(Paths::FunFair::GetVariantCellPath(type), parent);
}

Transform& FunFairAssetService::InstantiateFreeLookTutorialFinger(Transform* parent) const {
    return CopyOfTemplate(Paths::FunFair::FreeLookTutorialFinger, parent).Pose();
}

}  // namespace Tambrel
