#pragma once
#include "engine/maths/Random.h"

#include <utility>

namespace Tambrel {

// Any element of a list; a default value, such as null, when the list is empty.
template <class List>
auto RandomObject(const List& list, Engine::Random& random = Engine::Random::Shared())
    -> std::decay_t<decltype(list[0])> {
    if (list.empty()) return {};
    return list[static_cast<size_t>(random.Int(0, static_cast<int>(list.size())))];
}

template <class List>
void Shuffle(List& list) {
    for (size_t i = list.size(); i > 1; --i) {
        std::swap(list[i - 1], list[static_cast<size_t>(Engine::Random::Shared().Int(0, static_cast<int>(i)))]);
    }
}

}  // namespace Tambrel
