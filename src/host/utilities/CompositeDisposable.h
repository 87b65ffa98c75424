#pragma once
#include "host/utilities/IDisposable.h"

#include <memory>
#include <span>
#include <vector>

namespace Host {

// Things that are disposed together, in the order in which they were added. Any use after that is an ObjectDisposed.
class CompositeDisposable final : public IDisposable {
public:
    using Item = std::shared_ptr<IDisposable>;

    CompositeDisposable() = default;
    explicit CompositeDisposable(size_t capacity) { disposables.reserve(capacity); }
    explicit CompositeDisposable(std::vector<Item> items) : disposables(std::move(items)) {}

    void Add(Item item);  // null is ignored
    // What is taken out isn't disposed.
    bool Remove(const Item& item);
    void Clear();

    bool Contains(const Item& item) const;
    void CopyTo(std::span<Item> array, size_t index) const;
    size_t Count() const { return Items().size(); }
    bool IsReadOnly() const;
    auto begin() const { return Items().begin(); }
    auto end() const { return Items().end(); }

    // One that fails doesn't keep the others from it; the errors come afterwards, as SeveralErrors.
    void Dispose() override;

private:
    void RequireAlive() const;
    const std::vector<Item>& Items() const;

    std::vector<Item> disposables;
    bool isDisposed = false;
};

}  // namespace Host
