#include "framework/services/Services.h"

#include "engine/core/Run.h"
#include "framework/contracts/AbTests.h"
#include "framework/contracts/Advertising.h"
#include "framework/contracts/Analytics.h"
#include "framework/contracts/Device.h"
#include "framework/contracts/Privacy.h"
#include "framework/services/ServiceContainer.h"
#include "framework/state/IStatisticsManager.h"

#include <mutex>

using namespace Engine;

namespace Tambrel {

namespace {

PerRun<ServiceContainer> container;

// The first one that is found stays the answer, whatever is added or removed later. Reports ask from any thread.
template <class T>
class Found {
public:
    Found() { container.Get(); }  // goes after this, and so in its usual order

    T* Get() {
        if (T* known = Known()) return known;
        const std::shared_ptr<T> found = container->ShareService<T>();  // may make it, which may ask for it in turn
        std::lock_guard lock(mutex);
        service = found;
        watched = dynamic_cast<Object*>(found.get());
        return found.get();
    }

private:
    T* Known() const {
        std::lock_guard lock(mutex);
        return watched.IsSet() && !watched ? nullptr : service.get();
    }

    mutable std::mutex mutex;
    std::shared_ptr<T> service;
    Ref<Object> watched;  // set when the scene keeps the service
};

template <class T>
T* FindOnce() {
    static PerRun<Found<T>> found;
    return found->Get();
}

}  // namespace

IServiceContainer& Services::Container() { return *container; }

IAbTestService* Services::AbTestService() { return FindOnce<IAbTestService>(); }
IAdvertisingManager* Services::AdvertisingManager() { return FindOnce<IAdvertisingManager>(); }
IAdvertisingManagerSettings* Services::AdvertisingManagerSettings() { return FindOnce<IAdvertisingManagerSettings>(); }
IAnalyticsManager* Services::AnalyticsManager() { return FindOnce<IAnalyticsManager>(); }
IAnalyticsManagerSettings* Services::AnalyticsManagerSettings() { return FindOnce<IAnalyticsManagerSettings>(); }
IAnalyticsProcessor* Services::AnalyticsProcessor() { return FindOnce<IAnalyticsProcessor>(); }
IAtTrackingManager* Services::AtTrackingManager() { return FindOnce<IAtTrackingManager>(); }
IEventsSamplingService* Services::EventsSamplingService() { return FindOnce<IEventsSamplingService>(); }
INotificationManager* Services::NotificationManager() { return FindOnce<INotificationManager>(); }
IPrivacyManager* Services::PrivacyManager() { return FindOnce<IPrivacyManager>(); }
IPrivacyPopupContentTexts* Services::PrivacyPopupContentTexts() { return FindOnce<IPrivacyPopupContentTexts>(); }
IStatisticsManager* Services::StatisticsManager() { return FindOnce<IStatisticsManager>(); }
ISystemPopupService* Services::SystemPopupService() { return FindOnce<ISystemPopupService>(); }

}  // namespace Tambrel
