#pragma once
#include "host/app/AppHostLayer.h"
#include "host/lifecycle/IAppLifecycleHandler.h"

#include <memory>

namespace Host {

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

}  // namespace Host
