#pragma once
#include "engine/tasks/Task.h"
#include "framework/startup/IInitializable.h"

#include <map>
#include <mutex>
#include <vector>

namespace Tambrel {

// Starts several services together and tells once how that went: the base of the advertising manager with its networks
// and of the analytics processor with its back ends.
class ServicesInitializer {
public:
    virtual ~ServicesInitializer();

protected:
    // Those that still start from an earlier call are left alone. One that fails stops nobody else.
    void Initialize(const std::vector<IInitializable*>& services);

    // On the main thread, in the frame after the last one has reported: Failed when any of them has failed, else
    // Success. At once and with None when there was nothing to start.
    Engine::Event<InitializationStatus> initialized;
    virtual void BeforeInitializationCallback(InitializationStatus) {}
    virtual void AfterInitializationCallback(InitializationStatus) {}  // not after None

    // A service can be used from now on, or no longer. Called on the thread that it reported from.
    virtual void AvailableServices_OnCollectionChanged(IInitializable& service, bool isAvailable);
    std::vector<IInitializable*> AvailableServices() const;  // in the order in which they reported

private:
    Engine::Task<> StartOneByOne(std::vector<IInitializable*> services, bool isConsentGiven);
    void Start(IInitializable& service, bool isConsentGiven);
    void OnServiceInitialized(IInitializable& service, InitializationStatus status);
    void Finish(InitializationStatus status);

    mutable std::recursive_mutex mutex;  // of all below
    std::vector<IInitializable*> initializingServices;
    std::vector<IInitializable*> availableServices;
    std::map<IInitializable*, Engine::Subscription> reports;
    bool isAnyServiceInitializationFailed = false;
};

}  // namespace Tambrel
