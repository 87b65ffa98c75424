#pragma once
#include "framework/pools/ObjectPool.h"
#include "framework/singletons/SingletonBehaviour.h"

#include <unordered_map>

namespace Tambrel::StackPools {

// Knows the pools by their templates: those among its children when it wakes, and those that it makes.
class PoolManager final : public SingletonBehaviour<PoolManager> {
public:
    static void Describe(Engine::Describer<PoolManager>& type);

    // The scene's, or a new one: unlike other singletons, each scene gets its own.
    static PoolManager& Instance();

    Engine::Transform& PoolObjectsRoot();  // where copies wait whose pool hasn't started yet

    ObjectPool* FindPool(const Engine::SceneObject& original) const;
    ObjectPool& PoolForObject(const Engine::SceneObject& original);  // makes one that extends itself, if need be
    void RemoveObjectPool(const ObjectPool* pool);

private:
    void OnWake() override;

    std::unordered_map<int64_t, Engine::Ref<ObjectPool>> poolMap;  // by the template's instance id
    Engine::Ref<Engine::SceneObject> poolObjectsRoot;
};

}  // namespace Tambrel::StackPools
