#pragma once
#include "engine/core/Errors.h"
#include "engine/maths/Random.h"

#include <algorithm>
#include <concepts>
#include <utility>
#include <vector>

namespace Tambrel {

// A caller's own chance: from (min, max) to a number that is at least min and below max.
template <class Function>
concept RandomFunction = std::invocable<Function&, int, int>;

// An error when the function doesn't keep to that.
size_t RandomPosition(size_t count, RandomFunction auto& random) {
    const auto position = static_cast<size_t>(random(0, static_cast<int>(count)));
    if (position >= count) throw Engine::ArgumentOutOfRange("random");
    return position;
}

// Any element of a list; a default value, such as null, when the list is empty.
template <class List>
auto RandomObject(const List& list, RandomFunction auto&& random) -> std::decay_t<decltype(list[0])> {
    if (list.empty()) return {};
    return list[RandomPosition(list.size(), random)];
}
template <class List>
auto RandomObject(const List& list, Engine::Random& random = Engine::Random::Shared()) {
    return RandomObject(list, [&](int min, int max) { return random.Int(min, max); });
}

template <class List>
void Shuffle(List& list, RandomFunction auto&& random) {
    for (size_t i = list.size(); i > 1; --i) {
        std::swap(list[i - 1], list[RandomPosition(i, random)]);
    }
}
template <class List>
void Shuffle(List& list) {
    Shuffle(list, [](int min, int max) { return Engine::Random::Shared().Int(min, max); });
}

// So many of the elements in any order, none twice: at least one, and no more than there are.
template <class Sequence>
auto RandomObjects(const Sequence& sequence, int count) {
    std::vector picked(std::begin(sequence), std::end(sequence));
    Shuffle(picked);
    picked.erase(picked.begin() + std::min<ptrdiff_t>(std::max(count, 1), std::ssize(picked)), picked.end());
    return picked;
}

}  // namespace Tambrel
