#include "host/utilities/CompositeDisposable.h"

#include "host/utilities/CopyItems.h"

#include <utility>

namespace Host {

void CompositeDisposable::Add(Item item) {
    RequireAlive();
    if (item) disposables.push_back(std::move(item));
}

bool CompositeDisposable::Remove(const Item& item) {
    const auto found = std::ranges::find(Items(), item);
    if (found == end()) return false;
    disposables.erase(found);
    return true;
}

void CompositeDisposable::Clear() {
    RequireAlive();
    disposables.clear();
}

bool CompositeDisposable::Contains(const Item& item) const { return std::ranges::find(Items(), item) != end(); }
void CompositeDisposable::CopyTo(std::span<Item> array, size_t index) const { CopyItems(Items(), array, index); }

void CompositeDisposable::Dispose() {
    isDisposed = true;
    for (const Item& item : std::exchange(disposables, {})) {
        if (item) item->Dispose();
    }
}

void CompositeDisposable::RequireAlive() const {
    if (isDisposed) throw Engine::ObjectDisposed("CompositeDisposable");
}

const std::vector<CompositeDisposable::Item>& CompositeDisposable::Items() const {
    RequireAlive();
    return disposables;
}

}  // namespace Host
