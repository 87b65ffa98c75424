#pragma once
#include "host/app/AppHostLayer.h"

#include <memory>

namespace Host {

// Hears of the moments in an application's life. A resume follows the launch, and a pause comes before the quit.
class IAppLifecycleHandler {
public:
    virtual ~IAppLifecycleHandler() = default;

    virtual void OnAppLaunch() = 0;
    virtual void OnAppResume() = 0;
    virtual void OnAppPause() = 0;
    virtual void OnAppQuit() = 0;
};

// A handler and its place among the others.
class IAppLifecycleHandlerDescriptor {
public:
    virtual ~IAppLifecycleHandlerDescriptor() = default;

    virtual IAppLifecycleHandler& Handler() const = 0;
    virtual AppHostLayer Layer() const = 0;
    virtual int32_t Order() const = 0;
};

class AppLifecycleHandlerDescriptor final : public IAppLifecycleHandlerDescriptor {
public:
    AppLifecycleHandlerDescriptor(std::shared_ptr<IAppLifecycleHandler> handler, AppHostLayer layer, int32_t order);

    IAppLifecycleHandler& Handler() const override { return *handler; }
    AppHostLayer Layer() const override { return layer; }
    int32_t Order() const override { return order; }

private:
    std::shared_ptr<IAppLifecycleHandler> handler;
    AppHostLayer layer;
    int32_t order;
};

struct AppLifecycleHandlerDescriptorComparer {
    // -1 when x starts before y: by the higher layer, and within a layer by the lower order.
    static int Compare(const IAppLifecycleHandlerDescriptor& x, const IAppLifecycleHandlerDescriptor& y);
};

// A host's lifecycle handlers, each there once. What is added or removed while they are being told something takes
// effect when all have been: first the removals, then the additions.
class IAppLifecycleDispatcher {
public:
    using Descriptor = std::shared_ptr<const IAppLifecycleHandlerDescriptor>;

    virtual ~IAppLifecycleDispatcher() = default;

    virtual size_t Count() const = 0;
    virtual void Add(Descriptor descriptor) = 0;  // a handler that is there already keeps its place
    virtual void Remove(Descriptor descriptor) = 0;
    virtual void Remove(const IAppLifecycleHandler& handler) = 0;
    virtual bool Contains(const Descriptor& descriptor) const = 0;
    virtual bool Contains(const IAppLifecycleHandler& handler) const = 0;
    virtual bool TryGetDescriptor(const IAppLifecycleHandler& handler, Descriptor& descriptor) const = 0;
};

// Each makes a descriptor, adds it and returns it.
namespace AppLifecycleDispatcherExtensions {

inline IAppLifecycleDispatcher::Descriptor Add(IAppLifecycleDispatcher& dispatcher,
                                               std::shared_ptr<IAppLifecycleHandler> handler,
                                               AppHostLayer layer = AppHostLayer::Application, int32_t order = 0) {
    const auto descriptor = std::make_shared<AppLifecycleHandlerDescriptor>(std::move(handler), layer, order);
    dispatcher.Add(descriptor);
    return descriptor;
}

inline IAppLifecycleDispatcher::Descriptor Add(IAppLifecycleDispatcher& dispatcher,
                                               std::shared_ptr<IAppLifecycleHandler> handler, int32_t order) {
    return Add(dispatcher, std::move(handler), AppHostLayer::Application, order);
}

}  // namespace AppLifecycleDispatcherExtensions

}  // namespace Host
