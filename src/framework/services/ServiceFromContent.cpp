#include "framework/services/ServiceFromContent.h"

#include "engine/resources/AssetCopy.h"
#include "engine/resources/Resources.h"
#include "engine/scene/TreeCopy.h"

using namespace Engine;

namespace Tambrel {

namespace {

// The part of an object that is of the class; null when it has none.
void* PartOf(Object& object, const Class& type) {
    const Class* own = Class::FindByType(typeid(object));
    return own ? own->Cast(dynamic_cast<void*>(&object), type) : nullptr;
}

// The asset at the path, or the component at the root of the template there; and what keeps it.
std::pair<Object*, std::shared_ptr<Asset>> LoadOriginal(const std::string& path, const Class& type) {
    if (!type.Is(ClassOf<Component>())) {
        if (const std::shared_ptr<Asset> asset = Resources::Load(path, type)) return {asset.get(), asset};
    } else if (const auto carrier = Resources::Load<Template>(path)) {
        for (Component* component : carrier->Root().Components()) {
            if (PartOf(*component, type)) return {component, carrier};
        }
    }
    throw InvalidOperation("There is no " + type.Name() + " at " + path + ".");
}

}  // namespace

ServiceInstance ServiceFromContent::CreateInstance(const Class& type) {
    const auto [original, holder] = reference ? std::pair(reference.Get(), referenceHolder) : LoadOriginal(path, type);
    if (shouldKeepReference) {
        reference = original;
        referenceHolder = holder;
    }
    const auto* component = dynamic_cast<const Component*>(original);
    if (shouldInstantiate) {
        if (component) return ServiceOf(Instantiate(component->Owner()), type);
        return ServiceOf(CopyAsset(dynamic_cast<const Asset&>(*original)), type);
    }
    if (holder) holder->StayLoaded();
    return ServiceInstance::Lent(PartOf(*original, type), *original);
}

void ServiceFromContent::Keep(const Object& original) {
    reference = const_cast<Object*>(&original);
    auto* asset = dynamic_cast<Asset*>(reference.Get());
    referenceHolder = asset ? asset->weak_from_this().lock() : nullptr;
}

ServiceInstance ServiceOf(SceneObject& object, const Class& type) {
    object.KeepAcrossScenes();
    for (Component* component : object.Components()) {
        if (void* service = PartOf(*component, type)) return ServiceInstance::Lent(service, *component);
    }
    return {};
}

ServiceInstance ServiceOf(const std::shared_ptr<Asset>& asset, const Class& type) {
    void* service = PartOf(*asset, type);
    return service ? ServiceInstance(std::shared_ptr<void>(asset, service)) : ServiceInstance();
}

}  // namespace Tambrel
