#pragma once
#include "engine/scene/TreeCopy.h"

#include <vector>

namespace Tambrel {

// Copies of one template that aren't needed now. They wait switched off at the scene's root, where no layout sees them.
template <class T>
class SparePool {
public:
    // The one put back last, or a new one.
    T& Take(const T& original, Engine::Transform& parent) {
        if (spares.empty()) return Engine::Instantiate(original, &parent);
        T& spare = *spares.back();
        spares.pop_back();
        spare.Pose().SetParent(&parent, Engine::Transform::Keep::Local);
        spare.Owner().SetActive(true);
        return spare;
    }

    void Put(T& spare) {
        spare.Owner().SetActive(false);
        spare.Pose().SetParent(nullptr, Engine::Transform::Keep::Local);
        spares.emplace_back(&spare);
    }

    void DestroyAll() {
        for (const Engine::Ref<T>& spare : spares) {
            if (spare) spare->Owner().Destroy();
        }
        spares.clear();
    }

private:
    std::vector<Engine::Ref<T>> spares;
};

}  // namespace Tambrel
