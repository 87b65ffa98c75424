#pragma once

namespace Host {

// Holds something that is to be let go of at a moment of the owner's choice. A second call does nothing.
class IDisposable {
public:
    virtual ~IDisposable() = default;
    virtual void Dispose() = 0;
};

}  // namespace Host
