#pragma once

namespace Tambrel {

// The bar that the player stops with a tap to aim.
class ICannonBar {
public:
    virtual ~ICannonBar() = default;
    virtual void Restart() = 0;
    virtual void Stop() = 0;  // it stays where it is
};

}  // namespace Tambrel
