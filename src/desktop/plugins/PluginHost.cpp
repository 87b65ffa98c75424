#include "desktop/plugins/PluginHost.h"

#include "desktop/plugins/PluginThread.h"
#include "engine/loop/Time.h"
#include "engine/scene/SceneObject.h"

using namespace Engine;

namespace Desktop {

static Ref<PluginHost> pluginHost;

void PluginHost::Create() {
    SceneObject& object = SceneObject::Create("Plugins");
    object.KeepAcrossScenes();
    pluginHost = &object.Add<PluginHost>();
}

PluginHost& PluginHost::Instance() {
    if (!pluginHost) throw InvalidOperation("The plug-ins aren't installed.");
    return *pluginHost.Get();
}

void PluginHost::OnUpdate() {
    if (Time::SinceLaunch() < nextSecond) return;
    nextSecond = Time::SinceLaunch() + 1;
    SecondPassed.Raise();
}

// A window is also "restored" when it was maximised, and never away.
void PluginHost::OnPause(bool paused) {
    if (std::exchange(isVisible, !paused) != !paused) VisibilityChanged.Raise(isVisible);
}

// An activity becomes invisible before its end, and whoever saves or reports something then relies on that.
void PluginHost::OnQuit() {
    OnPause(true);
    PluginThread::Stop();
}

}  // namespace Desktop
