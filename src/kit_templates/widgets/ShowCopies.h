#pragma once
#include "engine/scene/TreeCopy.h"

namespace Kit {

// Shows the first `count` of a pool and hides the rest. Those that are missing are copied from the original first.
inline void ShowCopies(std::vector<Engine::Ref<Engine::Transform>>& pool, int count, const Engine::Transform& original,
                       Engine::Transform& parent) {
    while (std::ssize(pool) < count) pool.emplace_back(&Engine::Instantiate(original.Owner(), &parent).Pose());
    for (int i = 0; i < std::ssize(pool); ++i) pool[i]->Owner().SetActive(i < count);
}

}  // namespace Kit
