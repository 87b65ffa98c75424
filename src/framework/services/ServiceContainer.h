#pragma once
#include "framework/services/IServiceContainer.h"

namespace Tambrel {

enum class ServiceContainerMode { RuntimeMultiThread = 0 };

struct ServiceContainerOptions {
    static const ServiceContainerOptions Default;

    ServiceContainerMode Mode = ServiceContainerMode::RuntimeMultiThread;
    // Each transient service stays with the scope that made it until that ends, however many are asked for.
    bool CaptureDisposableTransientServices = false;
    // Pass null for a constructor's parameter that nothing is registered for, instead of passing over the constructor.
    bool AllowToInjectDefaults = false;
};
inline constexpr ServiceContainerOptions ServiceContainerOptions::Default{};

// The container itself. Whoever asks it for IServiceProvider, IServiceContainer or IServiceScopeFactory gets it, too.
//
// Of several constructors it takes the one with the most parameters that it can serve; two that can both be served and
// don't contain one another are an error. Services that need each other in a circle are an error as well.
class ServiceContainer final : public IServiceContainer {
public:
    explicit ServiceContainer(ServiceContainerOptions options = ServiceContainerOptions::Default);
    ~ServiceContainer() override;
    ServiceContainer(const ServiceContainer&) = delete;
    ServiceContainer& operator=(const ServiceContainer&) = delete;

    int Count() const override;
    void AddService(const IServiceDescriptor& descriptor) override;
    bool RemoveService(const IServiceDescriptor& descriptor) override;
    ServiceInstance FindImplementation(const Engine::Class& implementationType) override;
    std::unique_ptr<IServiceScope> CreateScope() override;
    void Dispose() override;

    void* Resolve(const Engine::Class& type) override;
    std::vector<void*> ResolveAll(const Engine::Class& type) override;
    std::shared_ptr<void> ResolveShared(const Engine::Class& type) override;
    std::vector<std::shared_ptr<void>> ResolveAllShared(const Engine::Class& type) override;

private:
    struct Registry;
    class Scope;
    std::shared_ptr<Registry> registry;  // scopes share it, so they notice the container's end
    std::unique_ptr<Scope> root;         // keeps the singletons
};

}  // namespace Tambrel
