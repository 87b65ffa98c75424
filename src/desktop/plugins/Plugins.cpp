#include "desktop/plugins/Plugins.h"

#include "desktop/plugins/PluginHost.h"
#include "desktop/plugins/PluginThread.h"

namespace Desktop {

void InstallPlugins() {
    PluginThread::Finish();  // its state is made now, and so goes after that of all who use it
    PluginHost::Create();
    InstallActivityPlugin();
    InstallAppHostPlugin();
    InstallCrossPromoPlugin();
    InstallNotificationPlugin();
    InstallPlayGamesPlugin();
    InstallReachabilityPlugin();
    InstallSoundPlayerPlugin();
    InstallSystemClasses();
}

}  // namespace Desktop
