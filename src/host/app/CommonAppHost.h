#pragma once
#include "engine/bridge/Java.h"
#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "host/app/IAppHost.h"

#include <memory>

namespace Host {

class AppHostPluginsHub;
class AppLifecycleDispatcher;
class CommonAppHost;
class IAppLifecycleHandler;

// Passes the engine's pause and resume on to a host. Its end, with the run's as a rule, is the host's quit.
class CommonAppHostBehaviour final : public Engine::Component {
public:
    static void Describe(Engine::Describer<CommonAppHostBehaviour>& type) { type.Base<Engine::Component>(); }

    std::shared_ptr<CommonAppHost> appHost;

private:
    void OnPause(bool isPaused) override;
    void OnDestroy() override;
};

// What hosts have in common on all platforms. It is made with std::make_shared, and offers itself as IAppHost to the
// services of its container.
class CommonAppHost : public IAppHost, public std::enable_shared_from_this<CommonAppHost> {
public:
    struct Parts {
        std::shared_ptr<Tambrel::IEventAggregator> eventAggregator;  // goes last: services may still unsubscribe
        std::shared_ptr<Tambrel::IServiceContainer> serviceContainer;
        std::shared_ptr<Host::AppLifecycleDispatcher> appLifecycleDispatcher;
        std::shared_ptr<AppHostPluginsHub> plugins;
    };

    explicit CommonAppHost(Parts parts);
    ~CommonAppHost() override;

    Tambrel::IServiceContainer& ServiceContainer() override { return *parts.serviceContainer; }
    Tambrel::IEventAggregator& EventAggregator() override { return *parts.eventAggregator; }
    IAppLifecycleDispatcher& AppLifecycleDispatcher() override;
    IStorageService& StorageService() override;
    Engine::Task<> RunAsync() override;

    // Launch and resume are raised after the handlers were told, pause and quit before.
    Engine::Event<> AppLaunch, AppResume, AppPause, AppQuit;

    // A notice that comes before the launch, or repeats the state, is ignored. The first error ends a launch or a
    // resume. Pause and quit reach every handler, so that data is saved, and then raise SeveralErrors.
    void ProcessAppLaunch();  // with the first resume
    void ProcessAppResume();
    void ProcessAppPause();
    void ProcessAppQuit();  // pauses first; a pause that fails ends it there
    void ProcessUpdate() {}

protected:
    virtual Engine::Task<> RunAsyncImpl() = 0;  // the platform's own start, before the plugins
    virtual void OnAppLaunch() { AppLaunch.Raise(); }
    virtual void OnAppResume() { AppResume.Raise(); }
    virtual void OnAppPause() { AppPause.Raise(); }
    virtual void OnAppQuit() { AppQuit.Raise(); }

private:
    std::vector<std::exception_ptr> TellEverybody(void (CommonAppHost::*raise)(),
                                                  void (IAppLifecycleHandler::*notice)());

    Parts parts;
    Engine::Ref<CommonAppHostBehaviour> appHostBehaviour;
    IStorageService* storageService = nullptr;  // the container's
    bool isLaunched = false, isPaused = true;
};

// A host that starts its Java side before its plugins.
class CommonAppHostAndroid final : public CommonAppHost {
public:
    using CommonAppHost::CommonAppHost;

private:
    Engine::Task<> RunAsyncImpl() override {
        appHostClass.emplace("org.vesk.foundation.apphost.AppHost").CallStatic("run");
        return Engine::Task<>::From();
    }

    std::optional<Engine::JavaClass> appHostClass;
};

// A host that needs nothing of its platform.
class CommonAppHostDummy final : public CommonAppHost {
public:
    using CommonAppHost::CommonAppHost;

private:
    Engine::Task<> RunAsyncImpl() override { return Engine::Task<>::From(); }
};

}  // namespace Host
