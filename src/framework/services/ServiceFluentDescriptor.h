#pragma once
#include "framework/services/IServiceContainer.h"
#include "framework/services/ServiceFromContent.h"

namespace Tambrel {

// What there is to say about one service, step by step; `As...` adds it to the container.
template <class T>
class ServiceFluentDescriptor {
public:
    explicit ServiceFluentDescriptor(IServiceContainer& container) : container(container) {
        descriptor.implementationType = &Engine::ClassOf<T>();
    }

    // The service answers to this type. It may have several.
    template <class TAbstraction>
    [[nodiscard]] ServiceFluentDescriptor& BindTo(ServiceBindingOptions options = ServiceBindingOptions::None) {
        descriptor.bindings.push_back(ServiceBinding::Of<T, TAbstraction>(options));
        return *this;
    }

    // A ready object: a std::shared_ptr that the container keeps as well, or a pointer to what somebody else keeps.
    [[nodiscard]] ServiceFluentDescriptor& SetImplementationInstance(std::shared_ptr<T> instance) {
        descriptor.implementationInstance = Take(std::move(instance));
        return *this;
    }
    [[nodiscard]] ServiceFluentDescriptor& SetImplementationInstance(T* instance) {
        descriptor.implementationInstance = Take(instance);
        return *this;
    }

    // Makes the object when it is needed: a function from the IServiceProvider to a std::unique_ptr or std::shared_ptr,
    // or to a pointer when the scene keeps it.
    template <class Factory>
    [[nodiscard]] ServiceFluentDescriptor& SetImplementationFactory(Factory factory) {
        using Result = std::invoke_result_t<Factory&, IServiceProvider&>;
        static_assert(!std::is_pointer_v<Result> || std::is_base_of_v<Engine::Object, T>,
                      "Nobody would delete this service: return a std::unique_ptr.");
        descriptor.implementationFactory = ServiceFactory(
            [factory = std::move(factory)](IServiceProvider& from) mutable { return Take(factory(from)); });
        return *this;
    }

    // Made from content when it is needed: a template that carries the service, or a data asset. Each gets a copy.
    [[nodiscard]] ServiceFluentDescriptor& SetPathToResource(std::string path) {
        descriptor.implementationFactory = ServiceFactory(
            [path = std::move(path)](IServiceProvider&) { return ServiceFromContent(path, Engine::ClassOf<T>()); });
        return *this;
    }

    // Either of the first two, or nothing.
    [[nodiscard]] ServiceFluentDescriptor& From() { return *this; }
    template <class Source>
    [[nodiscard]] ServiceFluentDescriptor& From(Source source) {
        constexpr bool isFactory = std::is_invocable_v<Source&, IServiceProvider&>;
        if constexpr (isFactory) return SetImplementationFactory(std::move(source));
        else return SetImplementationInstance(std::move(source));
    }

    void AsSingleton() { Apply(ServiceLifetime::Singleton); }
    void AsScoped() { Apply(ServiceLifetime::Scoped); }
    void AsTransient() { Apply(ServiceLifetime::Transient); }

private:
    static ServiceInstance Take(std::shared_ptr<T> held) { return ServiceInstance(std::move(held)); }
    static ServiceInstance Take(T* lent) { return lent ? ServiceInstance::Lent(*lent) : ServiceInstance(); }

    void Apply(ServiceLifetime lifetime) {
        descriptor.lifetime = lifetime;
        container.AddService(descriptor);
    }

    IServiceContainer& container;
    ServiceDescriptor descriptor;
};

template <class T>
ServiceFluentDescriptor<T> IServiceContainer::CreateService() {
    return ServiceFluentDescriptor<T>(*this);
}

template <class TImplementation, class TAbstraction, class... Source>
void IServiceContainer::AddSingletonService(Source... source) {
    CreateService<TImplementation>().From(std::move(source)...).template BindTo<TAbstraction>().AsSingleton();
}
template <class TImplementation, class TAbstraction, class... Factory>
void IServiceContainer::AddScopedService(Factory... factory) {
    CreateService<TImplementation>().From(std::move(factory)...).template BindTo<TAbstraction>().AsScoped();
}
template <class TImplementation, class TAbstraction, class... Factory>
void IServiceContainer::AddTransientService(Factory... factory) {
    CreateService<TImplementation>().From(std::move(factory)...).template BindTo<TAbstraction>().AsTransient();
}

}  // namespace Tambrel
