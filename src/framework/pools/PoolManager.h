#pragma once
#include "framework/pools/Pool.h"

namespace Tambrel {

// The pools of the program by name, and the places in the scene where their objects stand.
class PoolManager {
public:
    static constexpr const char* DefaultPoolName = "Pool";

    static PoolManager& Instance();
    PoolManager();

    // A pool lasts until `ClearPool` has emptied it.
    Tambrel::Pool& Pool() { return MakePool(); }
    Tambrel::Pool& MakePool(const std::string& poolName = DefaultPoolName);  // or the one that is there
    Tambrel::Pool* GetPool(const std::string& poolName);

    template <class T>
    void ClearGroup(const std::string& poolName, const T& original, bool clearWorkList = false) {
        if (Tambrel::Pool* pool = GetPool(poolName)) pool->ClearGroup(original, clearWorkList);
    }
    void ClearPoolGroup(const std::string& poolName, const Engine::SceneObject& original, bool clearWorkList = false) {
        ClearGroup(poolName, original, clearWorkList);
    }
    void ClearPool(const std::string& poolName, bool clearWorkList = false);

    // The parents of objects in use, and of those that wait, inactive. They go with the scene and are made anew.
    Engine::Transform& WorkAnchor();
    Engine::Transform& IdleAnchor();

private:
    void RequireAnchors();

    std::map<std::string, Tambrel::Pool> pools;
    Engine::Ref<Engine::SceneObject> work, idle;
};

}  // namespace Tambrel
