#pragma once
#include "framework/services/ServiceDescriptor.h"

namespace Tambrel {

// What a descriptor said when its service was added. Later changes to the descriptor don't reach it.
struct ServiceEntity {
    explicit ServiceEntity(const IServiceDescriptor& descriptor);

    bool EqualsTo(const IServiceDescriptor& descriptor) const { return *this == ServiceEntity(descriptor); }
    bool operator==(const ServiceEntity&) const = default;

    // Its binding to that type. Without one: false, null, an error.
    bool ContainsServiceAbstraction(const Engine::Class& type) const { return TryGetServiceAbstraction(type); }
    const ServiceBinding* TryGetServiceAbstraction(const Engine::Class& type) const;
    const ServiceBinding& GetServiceAbstraction(const Engine::Class& type) const;

    // An error when a service of its class can't answer to the binding's type.
    void RequireFit(const ServiceBinding& binding) const;
    // An error when its parts don't go together. For tools and tests: containers accept more than this does.
    void Validate() const;

    ServiceLifetime lifetime;
    const Engine::Class* implementationType;
    std::vector<ServiceBinding> bindings;
    ServiceInstance implementationInstance;
    ServiceFactory implementationFactory;
};

}  // namespace Tambrel
