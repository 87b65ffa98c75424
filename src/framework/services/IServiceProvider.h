#pragma once
#include "engine/core/Errors.h"
#include "engine/describe/Class.h"

#include <memory>
#include <vector>

namespace Tambrel {

// Hands out services by the type that they are bound to.
//
//     auto& sounds = provider.GetRequiredService<ISoundsService>();
//
// A service that comes as a pointer is kept by whoever made it: singletons by the container, scoped ones by the scope
// that was asked, components by the scene. Nobody keeps a transient one for its user, who asks with `ShareService`;
// asking for a mere pointer to it is an error, unless the container was told to capture them.
class IServiceProvider {
public:
    virtual ~IServiceProvider() = default;

    // The one that was added last; null when there is none.
    template <class T>
    T* GetService() {
        return static_cast<T*>(GetService(Engine::ClassOf<T>()));
    }
    // For callers that can't do without it.
    template <class T>
    T& GetRequiredService() {
        return *static_cast<T*>(GetRequiredService(Engine::ClassOf<T>()));
    }
    // All of them, in the order in which they were added; empty when there is none.
    template <class T>
    std::vector<T*> GetServices() {
        std::vector<T*> all;
        for (void* service : GetServices(Engine::ClassOf<T>())) all.push_back(static_cast<T*>(service));
        return all;
    }
    template <class T>
    std::vector<T*> GetRequiredServices() {
        std::vector<T*> all = GetServices<T>();
        if (all.empty()) throw NoService(Engine::ClassOf<T>());
        return all;
    }
    // For callers that keep the service themselves: a transient one goes with its last user.
    template <class T>
    std::shared_ptr<T> ShareService() {
        return std::static_pointer_cast<T>(ShareService(Engine::ClassOf<T>()));
    }
    template <class T>
    std::vector<std::shared_ptr<T>> ShareServices() {
        std::vector<std::shared_ptr<T>> all;
        for (const auto& service : ShareServices(Engine::ClassOf<T>())) {
            all.push_back(std::static_pointer_cast<T>(service));
        }
        return all;
    }

    // The same for a type that is known only at run time.
    void* GetService(const Engine::Class& type) { return Resolve(type); }
    void* GetRequiredService(const Engine::Class& type) {
        if (void* service = GetService(type)) return service;
        throw NoService(type);
    }
    std::vector<void*> GetServices(const Engine::Class& type) { return ResolveAll(type); }
    std::vector<void*> GetRequiredServices(const Engine::Class& type) {
        std::vector<void*> all = GetServices(type);
        if (all.empty()) throw NoService(type);
        return all;
    }
    std::shared_ptr<void> ShareService(const Engine::Class& type) { return ResolveShared(type); }
    std::vector<std::shared_ptr<void>> ShareServices(const Engine::Class& type) { return ResolveAllShared(type); }

    // What a provider implements.
    virtual void* Resolve(const Engine::Class& type) = 0;
    virtual std::vector<void*> ResolveAll(const Engine::Class& type) = 0;
    virtual std::shared_ptr<void> ResolveShared(const Engine::Class& type) = 0;
    virtual std::vector<std::shared_ptr<void>> ResolveAllShared(const Engine::Class& type) = 0;

private:
    static Engine::InvalidOperation NoService(const Engine::Class& type) {
        return Engine::InvalidOperation("There is no service of type '" + type.FullName() + "'.");
    }
};

}  // namespace Tambrel
