#pragma once
#include "framework/services/ServiceDescriptor.h"

namespace Tambrel {

class IServiceContainer;
template <class T>
class ServiceFluentDescriptor;
template <class T>
class EngineFluentDescriptor;

// Services with a life of their own inside a container: scoped ones are made once here and go with the scope.
class IServiceScope : public IServiceProvider {
public:
    virtual IServiceContainer& ServiceContainer() const = 0;

    // Destroys what the scope has made, the newest first. Destroying the scope does the same.
    virtual void Dispose() = 0;
};

class IServiceScopeFactory {
public:
    virtual ~IServiceScopeFactory() = default;
    virtual std::unique_ptr<IServiceScope> CreateScope() = 0;
};

// Knows services by their types and makes them when they are first needed. Works from any thread.
//
//     container.AddSingletonService<ShopService, IShopService>();
//     container.AddSingletonService<LevelService, ILevelService>([order](IServiceProvider& from) {
//         return std::make_unique<LevelService>(from.GetRequiredService<IPrefsService>(), order);
//     });
//     container.CreateService<Judges>().BindTo<IJudges>().BindTo<ILoadable>().AsSingleton();
//     container.CreateEngineService<Radio>().SetPathToResource("Prefabs/Radio").BindTo<IRadio>().AsSingleton();
class IServiceContainer : public IServiceProvider, public IServiceScopeFactory {
public:
    virtual int Count() const = 0;

    // Each implementation type can be there once.
    virtual void AddService(const IServiceDescriptor& descriptor) = 0;
    // False when there is none that was added with an equal descriptor. What it has made stays.
    virtual bool RemoveService(const IServiceDescriptor& descriptor) = 0;
    // The object of a singleton that exists already, or nothing.
    virtual ServiceInstance FindImplementation(const Engine::Class& implementationType) = 0;

    // Destroys what the container has made, the newest first, and ends it. Destroying the container does the same.
    virtual void Dispose() = 0;

    // Collects what there is to say about a service, and adds it with the closing `As...`.
    template <class T = void>
    ServiceFluentDescriptor<T> CreateService();
    template <class T = void, class Instance>
    requires(!std::is_same_v<Instance, Engine::Class>) ServiceFluentDescriptor<T> CreateService(Instance instance);
    inline ServiceFluentDescriptor<void> CreateService(const Engine::Class& implementationType);
    template <class T>
    EngineFluentDescriptor<T> CreateEngineService();

    // The usual case in one call, with one binding. The details are a factory or a ready object, as in
    // ServiceFluentDescriptor, and ServiceBindingOptions; each may be left out.
    template <class TImplementation, class TAbstraction, class... Details>
    void AddSingletonService(Details... details);
    template <class TImplementation, class TAbstraction, class... Details>
    void AddScopedService(Details... details);
    template <class TImplementation, class TAbstraction, class... Details>
    void AddTransientService(Details... details);
};

}  // namespace Tambrel

#include "framework/services/ServiceFluentDescriptor.h"
