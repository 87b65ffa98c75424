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
// A service that comes as a pointer is kept by whoever made it: singletons by the container, scoped and transient ones
// by the scope that was asked. Scene components and assets stay with the scene and the resources.
class IServiceProvider {
public:
    virtual ~IServiceProvider() = default;

    // The one that was added last; null when there is none.
    template <class T>
    T* GetService() {
        return static_cast<T*>(Resolve(Engine::ClassOf<T>()));
    }
    // For callers that can't do without it.
    template <class T>
    T& GetRequiredService() {
        if (T* service = GetService<T>()) return *service;
        throw Engine::InvalidOperation("There is no service of type '" + Engine::ClassOf<T>().FullName() + "'.");
    }
    // All of them, in the order in which they were added; empty when there is none.
    template <class T>
    std::vector<T*> GetServices() {
        std::vector<T*> all;
        for (void* service : ResolveAll(Engine::ClassOf<T>())) all.push_back(static_cast<T*>(service));
        return all;
    }
    // For callers that keep the service themselves: a transient one goes with its last user.
    template <class T>
    std::shared_ptr<T> ShareService() {
        return std::static_pointer_cast<T>(ResolveShared(Engine::ClassOf<T>()));
    }

    // The same for a type that is known only at run time.
    virtual void* Resolve(const Engine::Class& type) = 0;
    virtual std::vector<void*> ResolveAll(const Engine::Class& type) = 0;
    virtual std::shared_ptr<void> ResolveShared(const Engine::Class& type) = 0;
};

}  // namespace Tambrel
