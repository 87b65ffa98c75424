#pragma once
#include "engine/core/Ref.h"
#include "framework/services/IServiceProvider.h"

#include <functional>

namespace Tambrel {

enum class ServiceLifetime {
    Singleton,  // one for the container
    Scoped,     // one for each scope
    Transient,  // a new one for each request
};

enum class ServiceBindingOptions {
    None = 0,
    Exclusive = 1,  // nobody else may answer to this type
    Default = None,
};

// A type that a service answers to.
struct ServiceBinding {
    const Engine::Class* type = nullptr;
    ServiceBindingOptions options = ServiceBindingOptions::None;
    // From the service's object to its part of that type; without it the class's description is asked.
    void* (*cast)(void* implementation) = nullptr;

    template <class TImplementation, class TAbstraction>
    static ServiceBinding Of(ServiceBindingOptions options) {
        static_assert(std::is_convertible_v<TImplementation*, TAbstraction*>,
                      "The service doesn't implement the type that it is bound to.");
        return {&Engine::ClassOf<TAbstraction>(), options, [](void* implementation) -> void* {
                    return static_cast<TAbstraction*>(static_cast<TImplementation*>(implementation));
                }};
    }

    bool operator==(const ServiceBinding& other) const { return type == other.type && options == other.options; }
};

// A service's object, and who keeps it. Reads as null once the scene has destroyed it.
class ServiceInstance {
public:
    ServiceInstance() = default;
    ServiceInstance(std::nullptr_t) {}
    template <class T>
    ServiceInstance(std::shared_ptr<T> held) : object(std::move(held)) {
        if constexpr (!std::is_void_v<T>) {
            type = &Engine::ClassOf<T>();
            Watch(static_cast<T*>(object.get()));
        }
    }

    // One that somebody else keeps for as long as it is needed.
    template <class T>
    static ServiceInstance Lent(T& object) {
        return ServiceInstance(std::shared_ptr<T>(std::shared_ptr<T>(), &object));
    }

    // A part of an object that the scene keeps.
    static ServiceInstance Lent(void* part, const Engine::Object& whole) {
        ServiceInstance lent(std::shared_ptr<void>(std::shared_ptr<void>(), part));
        lent.watched = const_cast<Engine::Object*>(&whole);
        return lent;
    }

    // The same object without a share in it.
    ServiceInstance Lend() const {
        ServiceInstance lent = *this;
        lent.object = std::shared_ptr<void>(std::shared_ptr<void>(), object.get());
        return lent;
    }

    // The part of it that is of a class which its description names as a base; an error when it has none.
    ServiceInstance As(const Engine::Class& wanted) const;
    // From the part that is a T to the object of the class that it was made as, if that has been described.
    template <class T>
    ServiceInstance Whole() const {
        if constexpr (std::is_polymorphic_v<T>) {
            T* part = static_cast<T*>(object.get());
            if (const auto* own = Engine::Class::FindByType(typeid(*part)))
                return Pointing(dynamic_cast<void*>(part), *own);
        }
        return *this;
    }
    const Engine::Class* Type() const { return type; }  // null when whoever made it didn't tell

    void* Get() const { return watched.IsSet() && !watched ? nullptr : object.get(); }
    std::shared_ptr<void> Share() const { return Get() ? object : nullptr; }
    bool IsSet() const { return object != nullptr; }              // also when it was destroyed meanwhile
    bool IsLastShare() const { return object.use_count() == 1; }  // the object goes when this does
    bool operator==(const ServiceInstance& other) const { return object.get() == other.object.get(); }

private:
    ServiceInstance Pointing(void* part, const Engine::Class& partType) const;
    template <class T>
    void Watch(T* service) {
        if constexpr (std::is_base_of_v<Engine::Object, T>) watched = service;
        else if constexpr (std::is_polymorphic_v<T>) watched = dynamic_cast<Engine::Object*>(service);
    }

    std::shared_ptr<void> object;
    const Engine::Class* type = nullptr;
    Engine::Ref<Engine::Object> watched;  // set when it is one that can be destroyed
};

// Makes a service from others. Equal only to copies of itself.
class ServiceFactory {
public:
    ServiceFactory() = default;
    template <class Function>
    requires std::is_invocable_r_v<ServiceInstance, Function&, IServiceProvider&>
    explicit ServiceFactory(Function function)
        : make(std::make_shared<const std::function<ServiceInstance(IServiceProvider&)>>(std::move(function))) {}

    ServiceInstance operator()(IServiceProvider& provider) const { return (*make)(provider); }
    explicit operator bool() const { return make != nullptr; }
    bool operator==(const ServiceFactory&) const = default;

private:
    std::shared_ptr<const std::function<ServiceInstance(IServiceProvider&)>> make;
};

// What a container is told about a service. Without an instance or a factory it makes the service itself, with the
// constructor that the class describes.
class IServiceDescriptor {
public:
    virtual ~IServiceDescriptor() = default;

    virtual ServiceLifetime Lifetime() const = 0;
    virtual const Engine::Class* ImplementationType() const = 0;
    virtual std::vector<ServiceBinding> Bindings() const = 0;
    virtual ServiceInstance ImplementationInstance() const = 0;
    virtual ServiceFactory ImplementationFactory() const = 0;
};

// One that is said all at once.
class ServiceDescriptor : public IServiceDescriptor {
public:
    ServiceDescriptor(ServiceLifetime lifetime, const Engine::Class& implementationType,
                      std::vector<ServiceBinding> bindings, ServiceFactory factory = {});
    // A ready singleton, of the class that it was made as.
    template <class T>
    ServiceDescriptor(std::shared_ptr<T> instance, std::vector<ServiceBinding> bindings)
        : bindings(std::move(bindings)) {
        if (!instance) throw Engine::ArgumentMissing("instance");
        implementationInstance = ServiceInstance(std::move(instance)).Whole<T>();
        implementationType = implementationInstance.Type();
    }

    ServiceLifetime Lifetime() const override { return lifetime; }
    const Engine::Class* ImplementationType() const override { return implementationType; }
    std::vector<ServiceBinding> Bindings() const override { return bindings; }
    ServiceInstance ImplementationInstance() const override { return implementationInstance; }
    ServiceFactory ImplementationFactory() const override { return implementationFactory; }

protected:
    ServiceDescriptor() = default;

    ServiceLifetime lifetime = ServiceLifetime::Singleton;
    const Engine::Class* implementationType = nullptr;
    std::vector<ServiceBinding> bindings;
    ServiceInstance implementationInstance;
    ServiceFactory implementationFactory;
};

}  // namespace Tambrel
