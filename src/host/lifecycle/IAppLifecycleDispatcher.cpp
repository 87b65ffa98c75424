/*
 * Makes the descriptors that tie a handler to its layer and order, and compares two of them for
 * sorting.
 */
#include "host/lifecycle/IAppLifecycleDispatcher.h"

#include "engine/core/Errors.h"

namespace Host {

AppLifecycleHandlerDescriptor::AppLifecycleHandlerDescriptor(std::shared_ptr<IAppLifecycleHandler> given,
                                                             AppHostLayer layer, int32_t order)
    : handler(std::move(given)), layer(layer), order(order) {
    // Tests the member, as the parameter has been moved from. Handler() relies on this when it
    // dereferences.
    if (!handler) throw Engine::ArgumentMissing("handler");
}

int AppLifecycleHandlerDescriptorComparer::Compare(const IAppLifecycleHandlerDescriptor& x,
                                                   const IAppLifecycleHandlerDescriptor& y) {
    // Order counts only within a layer: order 9 in a higher layer still precedes order 0 in a
    // lower one.
    if (x.Layer() != y.Layer()) return x.Layer() > y.Layer() ? -1 : 1;
    if (x.Order() != y.Order()) return x.Order() < y.Order() ? -1 : 1;
    return 0;
}

}  // namespace Host
