/*
 * Creates pools by name on first use and provides the two scene objects under which their contents
 * stand. The anchors are checked whenever one is asked for, since they vanish with their scene
 * while the pools live on.
 */
#include "framework/pools/PoolManager.h"

#include "engine/core/Run.h"

using namespace Engine;

namespace Tambrel {

PoolManager& PoolManager::Instance() {
    static PerRun<PoolManager> instance;
    return *instance;
}

PoolManager::PoolManager() { RequireAnchors(); }

// A map keeps its elements in place, so the reference stays good until ClearPool erases the pool.
Pool& PoolManager::MakePool(const std::string& poolName) { return pools.try_emplace(poolName, *this).first->second; }

Pool* PoolManager::GetPool(const std::string& poolName) {
    const auto found = pools.find(poolName);
    return found == pools.end() ? nullptr : &found->second;
}

void PoolManager::ClearPool(const std::string& poolName, bool clearWorkList) {
    if (Tambrel::Pool* pool = GetPool(poolName); pool && pool->Clear(clearWorkList)) pools.erase(poolName);
}

Transform& PoolManager::WorkAnchor() {
    RequireAnchors();
    return work->Pose();
}

Transform& PoolManager::IdleAnchor() {
    RequireAnchors();
    return idle->Pose();
}

void PoolManager::RequireAnchors() {
    if (work && idle) return;
    Transform& root = SceneObject::Create("PoolManager").Pose();
    work = &SceneObject::Create("Work", &root);
    idle = &SceneObject::Create("Idle", &root);
    idle->SetActive(false);
}

}  // namespace Tambrel
