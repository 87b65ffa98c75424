#pragma once
#include "framework/services/IServiceContainer.h"

namespace Tambrel {

class IAbTestService;
class IAdvertisingManager;
class IAdvertisingManagerSettings;
class IAnalyticsManager;
class IAnalyticsManagerSettings;
class IAnalyticsProcessor;
class IAtTrackingManager;
class IEventsSamplingService;
class INotificationManager;
class IPrivacyManager;
class IPrivacyPopupContentTexts;
class IStatisticsManager;
class ISystemPopupService;

// The framework's services, which every part of the program may need. The start-up queue adds them one by one, so all
// of these are null until their turn has come; from then on it is always the same one. The game's own services live in
// a hub of their own.
class Services {
public:
    static IServiceContainer& Container();

    static IAbTestService* AbTestService();
    static IAdvertisingManager* AdvertisingManager();
    static IAdvertisingManagerSettings* AdvertisingManagerSettings();
    static IAnalyticsManager* AnalyticsManager();
    static IAnalyticsManagerSettings* AnalyticsManagerSettings();
    static IAnalyticsProcessor* AnalyticsProcessor();
    static IAtTrackingManager* AtTrackingManager();
    static IEventsSamplingService* EventsSamplingService();
    static INotificationManager* NotificationManager();
    static IPrivacyManager* PrivacyManager();
    static IPrivacyPopupContentTexts* PrivacyPopupContentTexts();
    static IStatisticsManager* StatisticsManager();
    static ISystemPopupService* SystemPopupService();

    // Any other one.
    template <class T>
    static T* GetService() {
        return Container().GetService<T>();
    }
    template <class T>
    static T& GetRequiredService() {
        return Container().GetRequiredService<T>();
    }

    // For the few services that may be needed before the start-up comes to them: makes and adds the service when it
    // isn't there. Works from any thread.
    template <class TInterface, class TService>
    static TInterface& GetOrCreate() {
        if (TInterface* existing = GetService<TInterface>()) return *existing;
        try {
            Container().AddSingletonService<TService, TInterface>();
        } catch (const Engine::InvalidOperation&) {
            if (!GetService<TInterface>()) throw;  // else another thread, or the start-up, was quicker
        }
        return GetRequiredService<TInterface>();
    }

    // A descriptor that is bound to the interface, to go on with; nothing is added yet.
    template <class TInterface, class TService = TInterface>
    static ServiceFluentDescriptor<TService> CreateService() {
        return Container().CreateService<TService>().template BindTo<TInterface>();
    }
    // The same with a ready object; none when that isn't a TService.
    template <class TInterface, class TService = TInterface>
    static std::optional<ServiceFluentDescriptor<TService>> CreateService(const std::shared_ptr<TInterface>& instance) {
        auto service = std::dynamic_pointer_cast<TService>(instance);
        if (!service) return std::nullopt;
        return CreateService<TInterface, TService>().SetImplementationInstance(std::move(service));
    }
    // For one from the content, and for one that the scene or the resources have already.
    template <class T>
    static EngineFluentDescriptor<T> CreateEngineService() {
        return Container().CreateEngineService<T>();
    }
    template <class TInterface, class TService>
    static EngineFluentDescriptor<TService> CreateEngineService(TService* instance) {
        return CreateEngineService<TService>()
            .template BindTo<TInterface>()
            .SetInstantiateOnDemand(false)
            .SetImplementationInstance(instance)
            .SetUseInstance();
    }

    // These add the service at once.
    template <class TInterface, class TService = TInterface>
    static void CreateServiceSingleton() {
        CreateService<TInterface, TService>().AsSingleton();
    }
    template <class TInterface, class TService = TInterface>
    static void CreateServiceScoped() {
        CreateService<TInterface, TService>().AsScoped();
    }
    // False when the object isn't a TService, and then nothing is added.
    template <class TInterface, class TService = TInterface>
    static bool CreateServiceSingleton(const std::shared_ptr<TInterface>& instance) {
        auto descriptor = CreateService<TInterface, TService>(instance);
        if (descriptor) descriptor->AsSingleton();
        return descriptor.has_value();
    }
};

}  // namespace Tambrel
