#pragma once
#include <functional>
#include <list>
#include <memory>

namespace Tambrel {

// A step on the way from one level to the next.
class INavigationBlock {
public:
    virtual ~INavigationBlock() = default;

    virtual bool TryRetainNavigation() = 0;  // true when it shows something, and the way must wait
};

// A block that is only a function.
class NavigationBlockFunc final : public INavigationBlock {
public:
    explicit NavigationBlockFunc(std::function<bool()> func) : func(std::move(func)) {}

    bool TryRetainNavigation() override { return func(); }

private:
    std::function<bool()> func;
};

// Blocks in a fixed order. The way through them can be taken up again at any of them.
class NavigationBlocksQueue {
public:
    using Blocks = std::list<std::unique_ptr<INavigationBlock>>;
    using Node = Blocks::const_iterator;

    Node Append(std::unique_ptr<INavigationBlock> block);
    Node Append(std::function<bool()> func);

    void RunFrom(Node first) const;  // until one holds; one that fails is logged and passed over

private:
    Blocks navigationBlocks;
};

}  // namespace Tambrel
