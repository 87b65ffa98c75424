#pragma once
#include "host/lifecycle/IAppLifecycleDispatcher.h"

#include <exception>
#include <functional>
#include <vector>

namespace Host {

// Keeps the handlers in order and makes passes over them.
class AppLifecycleDispatcher final : public IAppLifecycleDispatcher {
public:
    using Action = std::function<void(IAppLifecycleHandler&)>;

    size_t Count() const override { return descriptors.size(); }
    void Add(Descriptor descriptor) override;
    void Remove(Descriptor descriptor) override;
    void Remove(const IAppLifecycleHandler& handler) override;
    bool Contains(const Descriptor& descriptor) const override;
    bool Contains(const IAppLifecycleHandler& handler) const override;
    bool TryGetDescriptor(const IAppLifecycleHandler& handler, Descriptor& descriptor) const override;

    // Forward is the order of starting. An error ends the pass and reaches the caller.
    void EnumerateForward(const Action& action);
    void EnumerateBackward(const Action& action);
    // Errors are appended to the list, and the pass goes on.
    void EnumerateBackwardSafely(const Action& action, std::vector<std::exception_ptr>& exceptions);

    // A pass by hand. Passes may lie within each other; changes wait for the end of the outermost.
    void BeginEnumerate() { ++passesInProgress; }
    void EndEnumerate();

private:
    class Pass;

    std::vector<Descriptor> descriptors;  // always in order
    std::vector<Descriptor> descriptorsToAdd, descriptorsToRemove;
    int passesInProgress = 0;
};

}  // namespace Host
