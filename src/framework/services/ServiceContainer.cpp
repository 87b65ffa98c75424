#include "framework/services/ServiceContainer.h"

#include "engine/core/Text.h"
#include "framework/services/ServiceEntity.h"

#include <algorithm>
#include <atomic>
#include <mutex>
#include <unordered_map>

using namespace Engine;

namespace Tambrel {

namespace {

// A registered service, and what the container has found out about it.
struct Entity : ServiceEntity {
    using ServiceEntity::ServiceEntity;

    ServiceInstance fixed;                     // its ready object, seen as the implementation type
    const Constructor* constructor = nullptr;  // chosen when first needed
    bool isConstructorChosen = false;
    ServiceInstance singleton;  // once made; spares later requests the scope's lock

    const ServiceInstance& Ready() const { return fixed.IsSet() ? fixed : singleton; }
    std::string Name() const { return implementationType->FullName(); }
};

// A service as seen through one of its bindings.
struct BoundService {
    std::shared_ptr<Entity> entity;
    ServiceBinding binding;

    void* PartOf(void* implementation) const {
        if (!implementation) return nullptr;
        return binding.cast ? binding.cast(implementation)
                            : entity->implementationType->Cast(implementation, *binding.type);
    }
};

struct Abstraction {
    std::vector<BoundService> services;  // in the order they were added
    ServiceBindingOptions options = ServiceBindingOptions::None;
};

// What this thread is making at the moment, each for the one before it. A service that needs itself shows up twice.
thread_local std::vector<const Entity*> beingMade;

class MakingService {
public:
    explicit MakingService(const Entity& entity) {
        if (std::ranges::find(beingMade, &entity) != beingMade.end()) {
            std::string message =
                "A circular dependency was detected for the service of type '" + entity.Name() + "'.\n";
            for (const Entity* link : beingMade) message += link->Name() + " ->\n";
            throw InvalidOperation(message + entity.Name());
        }
        beingMade.push_back(&entity);
    }
    ~MakingService() { beingMade.pop_back(); }
};

std::string Signature(const Entity& entity, const Constructor& constructor) {
    std::vector<std::string> names;
    for (const Constructor::Parameter& parameter : constructor.parameters) {
        names.push_back(parameter.type().FullName() + (parameter.isList ? "[]" : ""));
    }
    return entity.Name() + "(" + Join(names, ", ") + ")";
}

bool HasParameter(const Constructor& constructor, const Constructor::Parameter& wanted) {
    return std::ranges::any_of(constructor.parameters, [&](const Constructor::Parameter& parameter) {
        return parameter.type == wanted.type && parameter.isList == wanted.isList;
    });
}

}  // namespace

// The lock is held for looking things up, never while a service is made.
struct ServiceContainer::Registry {
    std::mutex mutex;
    std::vector<std::shared_ptr<Entity>> entities;  // in the order they were added
    std::unordered_map<const Class*, Abstraction> abstractions;
    ServiceContainerOptions options;
    ServiceContainer* container = nullptr;
    Scope* root = nullptr;
    bool isDisposed = false;

    std::unique_lock<std::mutex> Lock() {
        std::unique_lock lock(mutex);
        if (isDisposed) throw ObjectDisposed("IServiceContainer");
        return lock;
    }

    const Abstraction* Find(const Class& type) const {
        const auto found = abstractions.find(&type);
        return found == abstractions.end() ? nullptr : &found->second;
    }

    void Add(const IServiceDescriptor& descriptor);
    void RequireFree(const ServiceBinding& binding, const Entity& entity) const;
    bool Remove(const IServiceDescriptor& descriptor);
    const Constructor* ChooseConstructor(Entity& entity);
};

// Keeps what was made for it. Its lock is held while a service is made, so nothing is made twice; a service's own needs
// come through the same thread, or go on to the root scope.
class ServiceContainer::Scope final : public IServiceScope {
public:
    explicit Scope(std::shared_ptr<Registry> registry) : registry(std::move(registry)) {}
    ~Scope() override { Dispose(); }

    IServiceContainer& ServiceContainer() const override {
        const auto lock = registry->Lock();
        return *registry->container;
    }

    void* Resolve(const Class& type) override {
        const Answer newest = FindNewest(type);
        if (!newest.service.entity) return newest.ready;
        return Lend(newest.service);
    }

    std::vector<void*> ResolveAll(const Class& type) override {
        std::vector<void*> all;
        for (const BoundService& service : AllOf(type)) {
            if (void* object = Lend(service)) all.push_back(object);
        }
        return all;
    }

    std::shared_ptr<void> ResolveShared(const Class& type) override {
        const std::vector<BoundService> services = AllOf(type);
        return services.empty() ? nullptr : Share(services.back());
    }

    std::vector<std::shared_ptr<void>> ResolveAllShared(const Class& type) override {
        std::vector<std::shared_ptr<void>> all;
        for (const BoundService& service : AllOf(type)) {
            if (auto shared = Share(service)) all.push_back(std::move(shared));
        }
        return all;
    }

    void Dispose() override {
        std::vector<ServiceInstance> ending;
        {
            std::lock_guard lock(mutex);
            isDisposed = true;
            made.clear();
            ending.swap(kept);
        }
        while (!ending.empty()) ending.pop_back();
    }

private:
    std::unique_lock<std::mutex> Lock() {
        auto lock = registry->Lock();
        if (isDisposed) throw ObjectDisposed("IServiceProvider");
        return lock;
    }

    // A service that exists already, as the wanted type; or the one to obtain; or neither.
    struct Answer {
        void* ready = nullptr;
        BoundService service;
    };
    Answer FindNewest(const Class& type) {
        const auto lock = Lock();
        const Abstraction* abstraction = registry->Find(type);
        if (!abstraction) return {};
        const BoundService& newest = abstraction->services.back();
        if (void* ready = newest.entity->Ready().Get()) return {.ready = newest.PartOf(ready)};
        return {.service = newest};
    }

    std::vector<BoundService> AllOf(const Class& type) {
        const auto lock = Lock();
        const Abstraction* abstraction = registry->Find(type);
        return abstraction ? abstraction->services : std::vector<BoundService>();
    }

    // For callers that get a mere pointer: somebody else must keep the service.
    void* Lend(const BoundService& service) {
        const ServiceInstance instance = Obtain(*service.entity);
        if (instance.IsLastShare()) {
            throw InvalidOperation("Nobody would keep the transient service of type '" + service.entity->Name() +
                                   "'. Ask for it with ShareService.");
        }
        return service.PartOf(instance.Get());
    }

    std::shared_ptr<void> Share(const BoundService& service) {
        const ServiceInstance instance = Obtain(*service.entity);
        return {instance.Share(), service.PartOf(instance.Get())};
    }

    ServiceInstance Obtain(Entity& entity) {
        if (entity.fixed.IsSet()) return entity.fixed;
        switch (entity.lifetime) {
            case ServiceLifetime::Singleton: return registry->root->MakeOnce(entity);
            case ServiceLifetime::Scoped: return MakeOnce(entity);
            case ServiceLifetime::Transient: break;
            default: throw ArgumentOutOfRange("descriptorLifetime");
        }
        ServiceInstance instance = Make(entity);
        if (registry->options.CaptureDisposableTransientServices) {
            std::lock_guard lock(mutex);
            kept.push_back(instance);
        }
        return instance;
    }

    ServiceInstance MakeOnce(Entity& entity) {
        std::lock_guard lock(mutex);
        const Class* type = entity.implementationType;
        if (const auto known = made.find(type); known != made.end()) return known->second;
        ServiceInstance instance = Make(entity);
        kept.push_back(instance);
        made.emplace(type, instance);
        if (entity.lifetime == ServiceLifetime::Singleton) {
            const auto registryLock = registry->Lock();
            entity.singleton = instance.Lend();
        }
        return instance;
    }

    ServiceInstance Make(Entity& entity) {
        const MakingService making(entity);
        if (const ServiceFactory& factory = entity.implementationFactory) {
            return factory(*this).As(*entity.implementationType);
        }

        const Constructor* constructor = registry->ChooseConstructor(entity);
        if (!constructor) return entity.implementationType->Create();

        std::vector<void*> arguments;
        std::vector<std::vector<void*>> lists;
        lists.reserve(constructor->parameters.size());
        std::vector<std::shared_ptr<void>> ownParts;  // transient services that were made for this one alone
        const auto obtain = [&](const BoundService& service) {
            const ServiceInstance part = Obtain(*service.entity);
            if (service.entity->lifetime == ServiceLifetime::Transient) ownParts.push_back(part.Share());
            return service.PartOf(part.Get());
        };
        for (const Constructor::Parameter& parameter : constructor->parameters) {
            if (parameter.isList) {
                std::vector<void*>& list = lists.emplace_back();
                for (const BoundService& service : AllOf(parameter.type())) list.push_back(obtain(service));
                arguments.push_back(&list);
            } else {
                const Answer newest = FindNewest(parameter.type());
                arguments.push_back(newest.service.entity ? obtain(newest.service) : newest.ready);
            }
        }
        std::shared_ptr<void> object = constructor->create(arguments);
        if (ownParts.empty()) return object;

        struct WithParts {
            std::vector<std::shared_ptr<void>> parts;
            std::shared_ptr<void> object;  // goes first
        };
        void* address = object.get();
        return std::shared_ptr<void>(std::make_shared<WithParts>(std::move(ownParts), std::move(object)), address);
    }

    std::shared_ptr<Registry> registry;
    std::recursive_mutex mutex;
    std::unordered_map<const Class*, ServiceInstance> made;
    std::vector<ServiceInstance> kept;  // the newest last
    std::atomic<bool> isDisposed = false;
};

void ServiceContainer::Registry::Add(const IServiceDescriptor& descriptor) {
    const auto entity = std::make_shared<Entity>(descriptor);
    if (!entity->implementationType) throw ArgumentMissing("implementationType");
    entity->fixed = entity->implementationInstance.As(*entity->implementationType);

    const auto lock = Lock();
    if (std::ranges::any_of(
            entities, [&](const auto& known) { return known->implementationType == entity->implementationType; })) {
        throw InvalidOperation("Unable to add a new service of type '" + entity->Name() +
                               "'. The service container already contains a service with the same type.");
    }
    // All bindings are looked at before the first one is made, so a refused service leaves nothing behind.
    for (const ServiceBinding& binding : entity->bindings) RequireFree(binding, *entity);
    entities.push_back(entity);
    for (const ServiceBinding& binding : entity->bindings) {
        Abstraction& abstraction = abstractions[binding.type];
        abstraction.options = binding.options;
        if (abstraction.services.empty() || abstraction.services.back().entity != entity) {
            abstraction.services.push_back({entity, binding});
        }
    }
}

// An error when the service can't be bound like that.
void ServiceContainer::Registry::RequireFree(const ServiceBinding& binding, const Entity& entity) const {
    entity.RequireFit(binding);
    const std::string name = entity.Name(), wanted = binding.type->FullName();
    const Abstraction* abstraction = Find(*binding.type);
    if (!abstraction) return;
    const std::string pair = "a service of type '" + name + "' and a service abstraction of type '" + wanted + "'";
    if (abstraction->options == ServiceBindingOptions::Exclusive) {
        throw InvalidOperation("Unable to make a binding between " + pair +
                               " because the abstraction is already reserved by another service and marked as "
                               "exclusive.");
    }
    if (binding.options == ServiceBindingOptions::Exclusive) {
        throw InvalidOperation("Unable to make an exclusive binding between " + pair +
                               " because the abstraction is already reserved by other services.");
    }
}

bool ServiceContainer::Registry::Remove(const IServiceDescriptor& descriptor) {
    std::shared_ptr<Entity> removed;  // goes after the lock: it may hold the last share of a service
    const auto lock = Lock();
    const auto found = std::ranges::find_if(entities, [&](const auto& one) { return one->EqualsTo(descriptor); });
    if (found == entities.end()) return false;
    removed = *found;
    entities.erase(found);
    for (const ServiceBinding& binding : removed->bindings) {
        const auto abstraction = abstractions.find(binding.type);
        if (abstraction == abstractions.end()) continue;
        std::erase_if(abstraction->second.services, [&](const BoundService& bound) { return bound.entity == removed; });
        if (abstraction->second.services.empty()) abstractions.erase(abstraction);
    }
    return true;
}

// Null for the constructor without parameters of a class that describes none.
const Constructor* ServiceContainer::Registry::ChooseConstructor(Entity& entity) {
    const auto lock = Lock();
    if (entity.isConstructorChosen) return entity.constructor;

    const Class& type = *entity.implementationType;
    std::vector<const Constructor*> candidates;
    for (const Constructor& constructor : type.Constructors()) candidates.push_back(&constructor);
    if (candidates.empty() && type.IsAbstract()) {
        throw InvalidOperation("A suitable constructor for type '" + type.FullName() +
                               "' could not be located. Ensure the type is concrete and services are registered for "
                               "all parameters of a public constructor.");
    }
    std::ranges::stable_sort(candidates, std::greater(), [](const Constructor* one) { return one->parameters.size(); });

    const Constructor* chosen = nullptr;
    for (const Constructor* candidate : candidates) {
        const bool canBeServed =
            options.AllowToInjectDefaults || std::ranges::all_of(candidate->parameters, [&](const auto& parameter) {
                return Find(parameter.type()) != nullptr;
            });
        if (!canBeServed) continue;
        if (!chosen) {
            chosen = candidate;
        } else if (!std::ranges::all_of(candidate->parameters,
                                        [&](const auto& parameter) { return HasParameter(*chosen, parameter); })) {
            throw InvalidOperation("Unable to activate type '" + type.FullName() +
                                   "'. The following constructors are ambiguous:\n" + Signature(entity, *chosen) +
                                   "\n" + Signature(entity, *candidate));
        }
    }
    if (!chosen && !candidates.empty()) {
        throw InvalidOperation("No constructor for type '" + type.FullName() +
                               "' can be instantiated using services from the service container and default values.");
    }
    entity.isConstructorChosen = true;
    return entity.constructor = chosen;
}

ServiceContainer::ServiceContainer(ServiceContainerOptions options)
    : registry(std::make_shared<Registry>()), root(std::make_unique<Scope>(registry)) {
    if (options.Mode != ServiceContainerMode::RuntimeMultiThread) throw NotSupported("Mode");
    registry->options = options;
    registry->container = this;
    registry->root = root.get();
    AddSingletonService<IServiceProvider, IServiceProvider>(static_cast<IServiceProvider*>(this));
    AddSingletonService<IServiceContainer, IServiceContainer>(static_cast<IServiceContainer*>(this));
    AddSingletonService<IServiceScopeFactory, IServiceScopeFactory>(static_cast<IServiceScopeFactory*>(this));
}

ServiceContainer::~ServiceContainer() { Dispose(); }

int ServiceContainer::Count() const {
    std::lock_guard lock(registry->mutex);
    return static_cast<int>(registry->entities.size());
}

void ServiceContainer::AddService(const IServiceDescriptor& descriptor) { registry->Add(descriptor); }
bool ServiceContainer::RemoveService(const IServiceDescriptor& descriptor) { return registry->Remove(descriptor); }

ServiceInstance ServiceContainer::FindImplementation(const Class& implementationType) {
    const auto lock = registry->Lock();
    for (const auto& entity : registry->entities) {
        if (entity->implementationType == &implementationType) return entity->Ready().Lend();
    }
    return {};
}

std::unique_ptr<IServiceScope> ServiceContainer::CreateScope() {
    const auto lock = registry->Lock();
    return std::make_unique<Scope>(registry);
}

void ServiceContainer::Dispose() {
    std::vector<std::shared_ptr<Entity>> ending;
    {
        std::lock_guard lock(registry->mutex);
        registry->isDisposed = true;
        registry->abstractions.clear();
        ending.swap(registry->entities);
    }
    root->Dispose();
    while (!ending.empty()) ending.pop_back();
}

void* ServiceContainer::Resolve(const Class& type) { return root->Resolve(type); }
std::vector<void*> ServiceContainer::ResolveAll(const Class& type) { return root->ResolveAll(type); }
std::shared_ptr<void> ServiceContainer::ResolveShared(const Class& type) { return root->ResolveShared(type); }
std::vector<std::shared_ptr<void>> ServiceContainer::ResolveAllShared(const Class& type) {
    return root->ResolveAllShared(type);
}

}  // namespace Tambrel
