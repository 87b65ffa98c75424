#include "engine/resources/Asset.h"

#include "engine/tasks/MainThread.h"
#include "engine/tasks/Workers.h"

#include <mutex>
#include <unordered_set>

namespace Engine {

namespace {

// Never destroyed: static objects may hold assets to the very end.
struct Everything {
    std::mutex mutex;
    std::unordered_set<const Asset*> assets;
    std::unordered_set<const Asset*> fromWorkers;  // perhaps still being made
};
Everything& All() {
    static auto* all = new Everything;
    return *all;
}

}  // namespace

Asset::Asset() {
    Everything& all = Engine::All();
    const std::lock_guard lock(all.mutex);
    (MainThread::IsHere() ? all.assets : all.fromWorkers).insert(this);
}

Asset::~Asset() {
    Everything& all = Engine::All();
    const std::lock_guard lock(all.mutex);
    if (!all.assets.erase(this)) all.fromWorkers.erase(this);
}

std::vector<std::shared_ptr<const Asset>> Asset::All() {
    std::vector<std::shared_ptr<const Asset>> held;
    Everything& all = Engine::All();
    const std::lock_guard lock(all.mutex);
    if (Workers::AreIdle()) all.assets.merge(all.fromWorkers);
    for (const Asset* asset : all.assets) {
        if (std::shared_ptr<const Asset> one = asset->weak_from_this().lock()) held.push_back(std::move(one));
    }
    return held;
}

}  // namespace Engine
