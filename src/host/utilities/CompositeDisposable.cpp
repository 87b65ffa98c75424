/*
 * Keeps shared items and passes a single Dispose on to them. The other operations go through
 * RequireAlive, directly or by way of Items, and so throw once disposal has begun. Dispose leaves
 * that check out, which lets a second call find an empty list and end quietly.
 */
#include "host/utilities/CompositeDisposable.h"

#include "host/utilities/CopyItems.h"

#include <utility>

namespace Host {

void CompositeDisposable::Add(Item item) {
    RequireAlive();
    if (item) disposables.push_back(std::move(item));
}

bool CompositeDisposable::Remove(const Item& item) {
    // Compares pointers and finds the first match, so an item added twice has to be removed twice.
    const auto found = std::ranges::find(Items(), item);
    if (found == end()) return false;
    disposables.erase(found);
    return true;
}

void CompositeDisposable::Clear() {
    RequireAlive();
    // Gives up the references without calling Dispose on the items.
    disposables.clear();
}

bool CompositeDisposable::Contains(const Item& item) const { return std::ranges::find(Items(), item) != end(); }
void CompositeDisposable::CopyTo(std::span<Item> array, size_t index) const { CopyItems(Items(), array, index); }

bool CompositeDisposable::IsReadOnly() const {
    RequireAlive();
    return false;
}

void CompositeDisposable::Dispose() {
    isDisposed = true;
    std::vector<std::exception_ptr> errors;
    // The list is emptied before the first item runs, so an item that calls back into Dispose
    // doesn't have the others disposed twice.
    for (const Item& item : std::exchange(disposables, {})) {
        try {
            // Add drops nulls, but the constructor that takes a vector doesn't.
            if (item) item->Dispose();
        } catch (...) {
            errors.push_back(std::current_exception());
        }
    }
    if (!errors.empty()) throw Engine::SeveralErrors(errors);
}

void CompositeDisposable::RequireAlive() const {
    if (isDisposed) throw Engine::ObjectDisposed("CompositeDisposable");
}

const std::vector<CompositeDisposable::Item>& CompositeDisposable::Items() const {
    RequireAlive();
    return disposables;
}

}  // namespace Host
