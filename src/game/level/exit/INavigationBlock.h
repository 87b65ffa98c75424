#pragma once

namespace Tambrel {

// A step on the way from one level to the next.
class INavigationBlock {
public:
    virtual ~INavigationBlock() = default;

    virtual bool TryRetainNavigation() = 0;  // true when it shows something, and the way must wait
};

}  // namespace Tambrel
