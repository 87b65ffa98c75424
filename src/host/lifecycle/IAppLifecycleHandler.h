#pragma once

namespace Host {

// Hears of the moments in an application's life. A resume follows the launch, and a pause comes before the quit.
class IAppLifecycleHandler {
public:
    virtual ~IAppLifecycleHandler() = default;

    virtual void OnAppLaunch() = 0;
    virtual void OnAppResume() = 0;
    virtual void OnAppPause() = 0;
    virtual void OnAppQuit() = 0;
};

}  // namespace Host
