#pragma once
#include "engine/core/Errors.h"

#include <algorithm>
#include <span>
#include <vector>

namespace Host {

// Puts the items into the array from that position on; an error, and nothing is copied, when they don't fit.
template <class T>
void CopyItems(const std::vector<T>& items, std::span<T> array, size_t index) {
    if (index > array.size() || items.size() > array.size() - index) throw Engine::ArgumentOutOfRange("index");
    std::ranges::copy(items, array.subspan(index).begin());
}

}  // namespace Host
