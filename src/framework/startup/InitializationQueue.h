#pragma once
#include "engine/resources/Template.h"
#include "framework/PlatformInfo.h"
#include "framework/services/ServiceDescriptor.h"
#include "framework/startup/InitQueueService.h"

#include <deque>

namespace Tambrel {

class InitializationQueueConfiguration;

// A service as the queue shows it to those who watch the start-up.
struct InitializableService {
    // Null unless it is a T, by its description.
    template <class T>
    T* As() const {
        return static_cast<T*>(serviceType->Cast(registerable.Get(), Engine::ClassOf<T>()));
    }

    const Engine::Class* serviceType = nullptr;
    ServiceInstance registerable;
};

// Starts the framework's services, one after the other in the order that their classes state, and adds each to
// `Services` before the next one starts.
//
//     InitializationQueue::Instance()
//         .SetOnComplete({this, &GameManager::StartGame})
//         .SetOnError({this, &GameManager::ShowStartError})
//         .Apply(InitializationQueueConfiguration::Instance());
//
// A service that exists already, because somebody needed it earlier, is taken as it is.
class InitializationQueue {
public:
    static InitializationQueue& Instance();

    // Adds a service whose class carries the mark InitQueueServiceAttribute. A component comes from its template, or
    // gets an object of its own, which is kept across scenes; an asset is the service itself; anything else is made
    // new.
    template <class T>
    InitializationQueue& AddService(std::shared_ptr<Engine::Template> serviceTemplate = nullptr) {
        return AddService(Engine::ClassOf<T>(), std::move(serviceTemplate));
    }
    template <std::derived_from<Engine::Asset> T>
    InitializationQueue& AddService(std::shared_ptr<T> serviceAsset) {
        return AddService(Engine::ClassOf<T>(), nullptr, std::move(serviceAsset));
    }
    InitializationQueue& AddService(const Engine::Class& type,
                                    std::shared_ptr<Engine::Template> serviceTemplate = nullptr,
                                    std::shared_ptr<Engine::Asset> serviceAsset = nullptr);
    int ServicesCount() const { return servicesCount; }
    bool HasFailed() const { return isStopped; }  // no further service starts

    // After the last service has started.
    InitializationQueue& SetOnComplete(Engine::Delegate<> callback);
    // Only after a Warning the start-up goes on; otherwise this is the last that is heard.
    InitializationQueue& SetOnError(Engine::Delegate<const InitializableService&, InitializationStatus> callback);

    // Starts the services of the configuration that are for this store, with those added before.
    void Apply(const InitializationQueueConfiguration& configuration,
               AndroidTarget store = PlatformInfo::AndroidTarget);
    // Starts the services that were added since the last call.
    void Apply();

    Engine::Event<const InitializableService&> OnServicePreInit;  // is about to start
    Engine::Event<> OnServicePostInit;                            // has started

private:
    struct Entry : InitializableService {
        InitQueueServiceAttribute attribute;
        std::shared_ptr<Engine::Template> serviceTemplate;
        std::shared_ptr<Engine::Asset> serviceAsset;
        bool isRegistered = false;  // was there before
    };
    using Entries = std::deque<std::shared_ptr<Entry>>;

    static bool TakeExisting(Entry& entry);
    void CreateInstance(Entry& entry) const;
    void StartNext();
    void Start(std::shared_ptr<Entry> entry);
    bool IsStarting(const Engine::Class& service) const;
    void Complete(const Engine::Class& service);
    void Fail(const Engine::Class& service, InitializationStatus status);
    void Register(Entry& entry);

    Engine::Delegate<> onComplete;
    Engine::Delegate<const InitializableService&, InitializationStatus> onError;
    Entries configured, waiting;
    std::shared_ptr<Entry> current;                // has started and not yet reported
    std::vector<ServiceInstance> unboundServices;  // no container keeps these
    int servicesCount = 0;
    bool isStarting = false;
    bool isStopped = false;
};

}  // namespace Tambrel
