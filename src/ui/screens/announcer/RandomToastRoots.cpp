#include "ui/screens/announcer/RandomToastRoots.h"

#include <algorithm>
#include "engine/scene/Transform.h"
#include "framework/RandomPicks.h"

using namespace Engine;

namespace Tambrel {

Transform& RandomToastRoots::Show(const std::shared_ptr<ToastPool>& pool) {
    std::vector<Ref<Transform>> emptyRoots = allRoots;
    std::erase_if(emptyRoots, [&](const Ref<Transform>& root) {
        return std::ranges::any_of(showingPools, [&](const auto& showing) { return showing->IsShowing(*root); });
    });
    Transform& root = *RandomObject(emptyRoots.empty() ? allRoots : emptyRoots);
    pool->Show(root);
    showingPools.insert(pool);
    return root;
}

void RandomToastRoots::Close(const std::shared_ptr<ToastPool>& pool) {
    pool->DisposeShowingToasts();
    showingPools.erase(pool);
}

}  // namespace Tambrel
