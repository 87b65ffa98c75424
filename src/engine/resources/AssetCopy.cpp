/*
 * Makes a second asset of the same class through its class description, then fills it field by
 * field.
 */
#include "engine/resources/AssetCopy.h"

#include "engine/describe/CopyFields.h"

namespace Engine {

std::shared_ptr<Asset> CopyAsset(const Asset& original) {
    const Class* type = Class::FindByType(typeid(original));
    if (!type) throw InvalidOperation("The asset's class isn't described.");
    const std::shared_ptr<void> object = type->Create();
    // Shares ownership with `object` but points to its `Asset` part, which may lie at another
    // address.
    std::shared_ptr<Asset> copy(object, static_cast<Asset*>(type->Cast(object.get(), ClassOf<Asset>())));
    // The cast gives the start of the whole object, matching what `Create` returned.
    CopyFields(*type, dynamic_cast<const void*>(&original), object.get());
    type->CallAfterLoading(object.get());
    copy->SetName(original.Name());
    return copy;
}

}  // namespace Engine
