/*
 * Maps template ids to the pools that copy them. OnWake registers the pools placed beneath the
 * manager, and PoolForObject adds one for a template that has none. The map doesn't own the pools:
 * a destroyed one reads as null, so FindPool reports it like an unknown one and PoolForObject
 * replaces it.
 */
#include "framework/pools/ObjectPoolManager.h"

#include "framework/diagnostics/CustomDebug.h"

using namespace Engine;

namespace Tambrel::StackPools {

void PoolManager::Describe(Describer<PoolManager>& type) { type.Base<SingletonBehaviour>(); }
ENGINE_REGISTER(PoolManager);

PoolManager& PoolManager::Instance() {
    PoolManager* instance = InstanceIfExist();
    if (!instance) instance = SceneObject::FindFirst<PoolManager>();  // one that woke while another was in charge
    return instance ? *instance : SceneObject::Create("PoolManager").Add<PoolManager>();
}

void PoolManager::OnWake() {
    SingletonBehaviour::OnWake();
    // The first pool of a template wins; a later duplicate is logged and stays unregistered.
    for (ObjectPool* pool : Owner().GetAllBelow<ObjectPool>()) {
        if (!pool->original) CustomDebug::LogError(pool->MissingTemplateText());
        else if (FindPool(*pool->original)) CustomDebug::LogError("Duplicate : " + pool->original->Name());
        else poolMap[pool->original->InstanceId()] = pool;
    }
}

Transform& PoolManager::PoolObjectsRoot() {
    if (!poolObjectsRoot) poolObjectsRoot = &SceneObject::Create("PoolObjectsRoot");
    return poolObjectsRoot->Pose();
}

ObjectPool* PoolManager::FindPool(const SceneObject& original) const {
    const auto found = poolMap.find(original.InstanceId());
    return found == poolMap.end() ? nullptr : found->second.Get();
}

ObjectPool& PoolManager::PoolForObject(const SceneObject& original) {
    if (ObjectPool* known = FindPool(original)) return *known;
    SceneObject& object = SceneObject::Create(original.Name() + "Pool", &Pose());
    object.Pose().SetPosition(Vector3(0));
    ObjectPool& pool = object.Add<ObjectPool>();
    pool.original = const_cast<SceneObject*>(&original);  // only ever copied
    // The new pool starts empty, so without this Pop would give null and Clone would make plain
    // copies.
    pool.autoExtend = true;
    poolMap[original.InstanceId()] = &pool;
    return pool;
}

// Matches by pool, so it works even when the template is gone. The pool itself stays in the scene.
void PoolManager::RemoveObjectPool(const ObjectPool* pool) {
    std::erase_if(poolMap, [pool](const auto& entry) { return entry.second.Get() == pool; });
}

}  // namespace Tambrel::StackPools
