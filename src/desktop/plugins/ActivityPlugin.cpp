// The window as a phone's activity.
#include "desktop/plugins/PluginHost.h"
#include "desktop/plugins/PluginThread.h"
#include "desktop/plugins/Plugins.h"
#include "desktop/plugins/SystemDialog.h"
#include "desktop/plugins/SystemToast.h"
#include "engine/bridge/JavaMachine.h"
#include "engine/core/Log.h"
#include "engine/tasks/MainThread.h"

using namespace Engine;

namespace Desktop {

namespace {

// Only the plug-ins' thread touches it.
struct ActivityListener {
    JavaReference proxy;
    bool logsChanges = false;

    void Tell(bool isVisible) const {
        if (logsChanges) Log::Info(isVisible ? "The activity is visible." : "The activity is hidden.");
        if (proxy) proxy->Call("OnCallback", {isVisible});
    }
};

void ShowActivityPopup(std::string title, std::string message, bool isCancelable, JavaTexts labels,
                       JavaReference positive, JavaReference negative, JavaReference neutral, bool isPositiveBold) {
    SystemDialog::Content content{std::move(title), std::move(message), isCancelable};
    const JavaReference proxies[] = {positive, negative, neutral};
    for (size_t i = 0; i < std::min(labels.size(), std::size(proxies)); ++i) {
        if (!labels[i] || !proxies[i]) continue;
        const auto click = [proxy = proxies[i]] { PluginThread::CallBack(proxy); };
        content.choices.push_back({*labels[i], click, i == 0 && isPositiveBold});
    }
    MainThread::Post([content] { SystemDialog::Show(content); });
}

}  // namespace

void InstallActivityPlugin() {
    const auto listener = std::make_shared<ActivityListener>();
    PluginHost::Instance().VisibilityChanged.Add(
        [listener](bool isVisible) { PluginThread::Post([listener, isVisible] { listener->Tell(isVisible); }); });

    JavaMembers plugin("com.xqlibset.XqActivity.XqActivity");
    plugin.Method("XqActivitySetCallbackChangeVisibleState", [listener](JavaReference proxy) {
        PluginThread::Post([listener, proxy] { listener->proxy = proxy; });
    });
    plugin.Method("XqActivitySetDebugEnable", [listener](bool isEnabled) {
        PluginThread::Post([listener, isEnabled] { listener->logsChanges = isEnabled; });
    });
    plugin.Method("XqActivityShowPopup", &ShowActivityPopup);
    plugin.Method("XqActivityShowToast",
                  [](std::string text) { MainThread::Post([text] { SystemToast::Show(text); }); });

    // No store installs the game here, so none has an update for it or knows who sent the player.
    plugin.Method("XqActivityIsNeedToUpdate", [] { return false; });
    plugin.Method("XqActivityGetIsReferrerInfoValid", [] { return false; });
    for (const char* part : {"Scheme", "Info", "String"}) {
        plugin.Method(std::string("XqActivityGetReferrer") + part, [] { return std::string(); });
    }
    plugin.Method("XqActivityProcessReferrer", [] {});
    JavaMachine::Define(std::move(plugin));
}

}  // namespace Desktop
