#pragma once
#include "framework/services/ServiceDescriptor.h"

namespace Engine {
class Asset;
class SceneObject;
}  // namespace Engine

namespace Tambrel {

// Makes services from content: from the component at the root of a template, or from a data asset.
class ServiceFromContent {
public:
    // An error that names the path when it holds no such thing.
    ServiceInstance CreateInstance(const Engine::Class& type);
    // From now on this one is the original, for as long as it is there.
    void Keep(const Engine::Object& original);

    std::string path;
    bool shouldKeepReference = false;
    bool shouldInstantiate = true;

private:
    Engine::Ref<Engine::Object> reference;
    std::shared_ptr<Engine::Asset> referenceHolder;  // the asset itself, or the component's template
};

// The service that an object carries, or that an asset is; none when they are nothing of the kind. Services outlive
// every scene, so the object is kept.
ServiceInstance ServiceOf(Engine::SceneObject& object, const Engine::Class& type);
ServiceInstance ServiceOf(const std::shared_ptr<Engine::Asset>& asset, const Engine::Class& type);

}  // namespace Tambrel
