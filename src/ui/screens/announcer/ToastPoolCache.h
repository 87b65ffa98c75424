#pragma once
#include <functional>
#include "engine/core/Dictionary.h"
#include "ui/screens/announcer/ToastPool.h"

namespace Tambrel {

// Makes the pool of a key when it is first needed, and keeps it, so that it remembers what it said last.
template <class T>
class ToastPoolCache {
public:
    explicit ToastPoolCache(std::function<std::unique_ptr<ToastPool>(T)> poolProvider)
        : poolProvider(std::move(poolProvider)) {}

    // Null when the provider has none.
    std::shared_ptr<ToastPool> TryGetPool(T key) {
        if (const auto* pool = cache.Find(key)) return *pool;
        const std::shared_ptr<ToastPool> pool = poolProvider(key);
        if (pool) cache[key] = pool;
        return pool;
    }

    void DisposePools() {
        for (const auto& [key, pool] : cache) pool->DisposeShowingToasts();
        cache.Clear();
    }

private:
    std::function<std::unique_ptr<ToastPool>(T)> poolProvider;
    Engine::Dictionary<T, std::shared_ptr<ToastPool>> cache;
};

}  // namespace Tambrel
