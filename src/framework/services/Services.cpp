#include "framework/services/Services.h"

#include "engine/core/Run.h"
#include "framework/contracts/AbTests.h"
#include "framework/contracts/Advertising.h"
#include "framework/contracts/Analytics.h"
#include "framework/contracts/Device.h"
#include "framework/contracts/Privacy.h"
#include "framework/services/ServiceContainer.h"
#include "framework/state/IStatisticsManager.h"

using namespace Engine;

namespace Tambrel {

namespace {

PerRun<ServiceContainer> container;

template <class T>
struct Found {
    T* service = nullptr;
    Ref<Object> watched;  // set when the scene keeps the service
};

// The first one that is found stays the answer, whatever is added later.
template <class T>
T* FindOnce() {
    static PerRun<Found<T>> found;
    if (!found->service || (found->watched.IsSet() && !found->watched)) {
        found->service = container->GetService<T>();
        found->watched = dynamic_cast<Object*>(found->service);
    }
    return found->service;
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
