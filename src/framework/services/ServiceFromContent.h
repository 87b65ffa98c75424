#pragma once
#include "framework/services/ServiceDescriptor.h"

namespace Engine {
class Asset;
class SceneObject;
}  // namespace Engine

namespace Tambrel {

// A new service from the content at this path: the component on a copy of a template, or a copy of a data asset. An
// error that names the path when it holds no such thing.
ServiceInstance ServiceFromContent(const std::string& path, const Engine::Class& type);

// The service that an object carries, or that an asset is; none when they are nothing of the kind. Services outlive
// every scene, so the object is kept.
ServiceInstance ServiceOf(Engine::SceneObject& object, const Engine::Class& type);
ServiceInstance ServiceOf(const std::shared_ptr<Engine::Asset>& asset, const Engine::Class& type);

}  // namespace Tambrel
