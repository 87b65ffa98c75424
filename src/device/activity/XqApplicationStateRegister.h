#pragma once
#include "device/activity/PluginEvent.h"

namespace Tambrel {

// Tells when the player leaves the game and comes back.
//
//     leaving = XqApplicationStateRegister::OnApplicationEnteredBackground().Subscribe({this, &Session::OnBackground});
class XqApplicationStateRegister {
public:
    // True comes on the plug-in's thread, while the main one may still run. False comes on the main thread.
    static PluginEvent<bool>& OnApplicationEnteredBackground();

private:
    static void ApplicationChangedState(bool visible);
};

}  // namespace Tambrel
