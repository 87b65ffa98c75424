#include "framework/services/ServiceDescriptor.h"

using namespace Engine;

namespace Tambrel {

ServiceInstance ServiceInstance::As(const Class& wanted) const {
    if (!type || type == &wanted || !IsSet()) return *this;
    if (!type->Is(wanted)) {
        throw InvalidCast("A service type '" + wanted.FullName() +
                          "' is not assignable from service implementation type '" + type->FullName() + "'.");
    }
    return Pointing(type->Cast(object.get(), wanted), wanted);
}

ServiceInstance ServiceInstance::Pointing(void* part, const Class& partType) const {
    ServiceInstance other = *this;
    other.object = std::shared_ptr<void>(object, part);
    other.type = &partType;
    return other;
}

ServiceDescriptor::ServiceDescriptor(ServiceLifetime lifetime, const Class& implementationType,
                                     std::vector<ServiceBinding> bindings, ServiceFactory factory)
    : lifetime(lifetime),
      implementationType(&implementationType),
      bindings(std::move(bindings)),
      implementationFactory(std::move(factory)) {}

}  // namespace Tambrel
