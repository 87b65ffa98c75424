#include "framework/services/ServiceEntity.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

static InvalidCast CannotBeResolvedBy(const Class* implementationType, const Class& abstraction) {
    const std::string name = implementationType ? implementationType->FullName() : "";
    return InvalidCast("A service of type '" + name + "' cannot be resolved by type '" + abstraction.FullName() +
                       "'. Ensure the service of type '" + name + "' inherits all required abstractions.");
}

ServiceEntity::ServiceEntity(const IServiceDescriptor& descriptor)
    : lifetime(descriptor.Lifetime()),
      implementationType(descriptor.ImplementationType()),
      bindings(descriptor.Bindings()),
      implementationInstance(descriptor.ImplementationInstance()),
      implementationFactory(descriptor.ImplementationFactory()) {}

const ServiceBinding* ServiceEntity::TryGetServiceAbstraction(const Class& type) const {
    const auto found = std::ranges::find(bindings, &type, &ServiceBinding::type);
    return found == bindings.end() ? nullptr : &*found;
}

const ServiceBinding& ServiceEntity::GetServiceAbstraction(const Class& type) const {
    if (const ServiceBinding* binding = TryGetServiceAbstraction(type)) return *binding;
    throw CannotBeResolvedBy(implementationType, type);
}

void ServiceEntity::RequireFit(const ServiceBinding& binding) const {
    if (!binding.cast && !implementationType->Is(*binding.type)) {
        throw CannotBeResolvedBy(implementationType, *binding.type);
    }
}

void ServiceEntity::Validate() const {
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
    for (const ServiceBinding& binding : bindings) RequireFit(binding);
}

}  // namespace Tambrel
