#pragma once
#include "framework/extensions/ArrayExtension.h"

// A list as a queue, and its two ends.
namespace Tambrel::ListExtensions {

template <class List>
void Enqueue(List& list, typename List::value_type item) {
    list.push_back(std::move(item));
}
// Both are an error when the list is empty.
template <class List>
decltype(auto) Peek(List& list) {
    if (list.empty()) throw Engine::ArgumentOutOfRange("index", 0);
    return list.front();
}
template <class List>
typename List::value_type Dequeue(List& list) {
    typename List::value_type oldest = std::move(Peek(list));
    list.erase(list.begin());
    return oldest;
}

// A default value when the list is empty.
auto First(const auto& list) { return ArrayExtension::FirstObject(list); }
auto Last(const auto& list) { return ArrayExtension::LastObject(list); }

}  // namespace Tambrel::ListExtensions
