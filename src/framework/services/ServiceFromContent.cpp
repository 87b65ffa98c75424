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

ServiceInstance CopyFrom(const std::string& path, const Class& type) {
    if (type.Is(ClassOf<Component>())) {
        const auto original = Resources::Load<Template>(path);
        if (!original) return {};
        SceneObject& copy = Instantiate(original->Root());
        const ServiceInstance service = ServiceOf(copy, type);
        if (!service.IsSet()) copy.DestroyNow();
        return service;
    }
    const std::shared_ptr<Asset> original = Resources::Load(path, type);
    return original ? ServiceOf(CopyAsset(*original), type) : ServiceInstance();
}

}  // namespace

ServiceInstance ServiceFromContent(const std::string& path, const Class& type) {
    const ServiceInstance service = CopyFrom(path, type);
    if (!service.IsSet()) throw InvalidOperation("There is no " + type.Name() + " at " + path + ".");
    return service;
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
