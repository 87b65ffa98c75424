#include "framework/services/ServiceDescriptor.h"

using namespace Engine;

namespace Tambrel {

void ServiceBinding::RequireFit(const Class& implementationType) const {
    if (cast || implementationType.Is(*type)) return;
    const std::string& name = implementationType.FullName();
    throw InvalidCast("A service of type '" + name + "' cannot be resolved by type '" + type->FullName() +
                      "'. Ensure the service of type '" + name + "' inherits all required abstractions.");
}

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

void ServiceDescriptor::Validate() const {
    if (!implementationType) throw ArgumentMissing("ImplementationType");
    if (bindings.empty()) throw ArgumentError("Bindings is null or empty.");
    if (implementationInstance.IsSet()) {
        implementationInstance.As(*implementationType);
        if (implementationFactory) {
            throw InvalidOperation("Ambiguous between ImplementationInstance and ImplementationFactory.");
        }
        if (lifetime != ServiceLifetime::Singleton) {
            throw InvalidOperation(
                "A service implementation defined by ImplementationInstance can only be a singleton.");
        }
    } else if (!implementationFactory && implementationType->IsAbstract() &&
               implementationType->Constructors().empty()) {
        throw ArgumentError("Cannot instantiate implementation type '" + implementationType->FullName() + "'.");
    }
    for (const ServiceBinding& binding : bindings) binding.RequireFit(*implementationType);
}

}  // namespace Tambrel
