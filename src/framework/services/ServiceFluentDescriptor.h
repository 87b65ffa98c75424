#pragma once
#include "framework/services/IServiceContainer.h"

namespace Tambrel {

// What there is to say about one service, step by step; `As...` or `Apply` adds it to the container. These are the
// steps that all kinds of descriptors have. `T` is the service's class, or void when that is known only at run time.
template <class TFluent, class T>
class FluentDescriptorBase : public ServiceDescriptor {
public:
    [[nodiscard]] TFluent& SetLifetime(ServiceLifetime value) {
        lifetime = value;
        return Self();
    }

    // The service answers to this type. It may have several.
    template <class TAbstraction>
    [[nodiscard]] TFluent& BindTo(ServiceBindingOptions options = ServiceBindingOptions::Default) {
        if constexpr (std::is_void_v<T>) return BindTo(Engine::ClassOf<TAbstraction>(), options);
        else bindings.push_back(ServiceBinding::Of<T, TAbstraction>(options));
        return Self();
    }
    // The description of the service's class must name it as a base.
    [[nodiscard]] TFluent& BindTo(const Engine::Class& abstraction,
                                  ServiceBindingOptions options = ServiceBindingOptions::Default) {
        bindings.push_back({&abstraction, options});
        return Self();
    }

    // A ready object: a std::shared_ptr that the container keeps as well, a pointer to what somebody else keeps, or a
    // ServiceInstance.
    [[nodiscard]] TFluent& SetImplementationInstance(auto instance) {
        implementationInstance = Take(std::move(instance));
        return Self();
    }

    void Apply() { container.AddService(Build()); }
    void AsSingleton() { SetLifetime(ServiceLifetime::Singleton).Apply(); }
    void AsScoped() { SetLifetime(ServiceLifetime::Scoped).Apply(); }
    void AsTransient() { SetLifetime(ServiceLifetime::Transient).Apply(); }

    // Fills in what was left open. From then on it also removes the service again.
    const ServiceDescriptor& Build() {
        if (!implementationType) implementationType = implementationInstance.Type();
        return *this;
    }

protected:
    explicit FluentDescriptorBase(IServiceContainer& container) : container(container) {
        if constexpr (!std::is_void_v<T>) implementationType = &Engine::ClassOf<T>();
    }

    static ServiceInstance Take(ServiceInstance given) { return given; }
    template <class Pointer>
    static ServiceInstance Take(Pointer given) {
        if (!given) return {};
        using Given = std::remove_reference_t<decltype(*given)>;
        using Object = std::conditional_t<std::is_void_v<T>, Given, T>;
        ServiceInstance instance;
        if constexpr (std::is_pointer_v<Pointer>) instance = ServiceInstance::Lent<Object>(*given);
        else instance = std::shared_ptr<Object>(std::move(given));
        return std::is_void_v<T> ? instance.Whole<Object>() : instance;
    }

private:
    TFluent& Self() { return static_cast<TFluent&>(*this); }

    IServiceContainer& container;
};

// For a service that is made by its constructor or a factory, or is there already.
template <class T>
class ServiceFluentDescriptor final : public FluentDescriptorBase<ServiceFluentDescriptor<T>, T> {
public:
    explicit ServiceFluentDescriptor(IServiceContainer& container)
        : FluentDescriptorBase<ServiceFluentDescriptor, T>(container) {}

    // Without it, the class of the ready object counts.
    [[nodiscard]] ServiceFluentDescriptor& SetImplementationType(const Engine::Class& type) {
        static_assert(std::is_void_v<T>, "This descriptor has its class already.");
        this->implementationType = &type;
        return *this;
    }
    template <class TImplementation>
    [[nodiscard]] ServiceFluentDescriptor& SetImplementationType() {
        return SetImplementationType(Engine::ClassOf<TImplementation>());
    }

    // Makes the object when it is needed: a function from the IServiceProvider to a std::unique_ptr or std::shared_ptr,
    // or to a pointer when the scene keeps it.
    template <class Factory>
    [[nodiscard]] ServiceFluentDescriptor& SetImplementationFactory(Factory factory) {
        using Result = std::invoke_result_t<Factory&, IServiceProvider&>;
        static_assert(!std::is_pointer_v<Result> || std::is_base_of_v<Engine::Object, std::remove_pointer_t<Result>>,
                      "Nobody would delete this service: return a std::unique_ptr.");
        this->implementationFactory = ServiceFactory([factory = std::move(factory)](IServiceProvider& from) mutable {
            return ServiceFluentDescriptor::Take(factory(from));
        });
        return *this;
    }

    // A factory, a ready object or binding options, whichever it is.
    template <class TAbstraction, class... Details>
    void AddAs(ServiceLifetime as, Details... details) {
        ServiceBindingOptions options = ServiceBindingOptions::Default;
        [[maybe_unused]] const auto take = [&]<class Detail>(Detail detail) {
            if constexpr (std::is_same_v<Detail, ServiceBindingOptions>) options = detail;
            else if constexpr (std::is_invocable_v<Detail&, IServiceProvider&>)
                (void)SetImplementationFactory(std::move(detail));
            else (void)this->SetImplementationInstance(std::move(detail));
        };
        (take(std::move(details)), ...);
        this->template BindTo<TAbstraction>(options).SetLifetime(as).Apply();
    }
};

template <class T>
ServiceFluentDescriptor<T> IServiceContainer::CreateService() {
    return ServiceFluentDescriptor<T>(*this);
}
template <class T, class Instance>
requires(!std::is_same_v<Instance, Engine::Class>)
    ServiceFluentDescriptor<T> IServiceContainer::CreateService(Instance instance) {
    return CreateService<T>().SetImplementationInstance(std::move(instance));
}
inline ServiceFluentDescriptor<void> IServiceContainer::CreateService(const Engine::Class& implementationType) {
    return CreateService().SetImplementationType(implementationType);
}

template <class TImplementation, class TAbstraction, class... Details>
void IServiceContainer::AddSingletonService(Details... details) {
    CreateService<TImplementation>().template AddAs<TAbstraction>(ServiceLifetime::Singleton, std::move(details)...);
}
template <class TImplementation, class TAbstraction, class... Details>
void IServiceContainer::AddScopedService(Details... details) {
    CreateService<TImplementation>().template AddAs<TAbstraction>(ServiceLifetime::Scoped, std::move(details)...);
}
template <class TImplementation, class TAbstraction, class... Details>
void IServiceContainer::AddTransientService(Details... details) {
    CreateService<TImplementation>().template AddAs<TAbstraction>(ServiceLifetime::Transient, std::move(details)...);
}

}  // namespace Tambrel

#include "framework/services/EngineFluentDescriptor.h"
