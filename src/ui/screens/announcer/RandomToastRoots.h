#pragma once
#include <set>
#include "ui/screens/announcer/ToastPool.h"

namespace Tambrel {

// Several places for toasts. Each new toast gets one by chance: a free one, if there is any.
class RandomToastRoots {
public:
    explicit RandomToastRoots(std::vector<Engine::Ref<Engine::Transform>> roots) : allRoots(std::move(roots)) {}

    Engine::Transform& Show(const std::shared_ptr<ToastPool>& pool);  // where it shows
    void Close(const std::shared_ptr<ToastPool>& pool);

private:
    std::vector<Engine::Ref<Engine::Transform>> allRoots;
    std::set<std::shared_ptr<ToastPool>> showingPools;
};

}  // namespace Tambrel
