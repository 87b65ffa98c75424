#include "device/activity/XqActivity.h"

#include "device/bridge/XqAndroidJavaCallback.h"
#include "device/bridge/XqAndroidJavaSingletone.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/scheduling/Scheduler.h"

#include <array>

using namespace Engine;

namespace Tambrel {

using ActivityClass = XqAndroidJavaSingletone<XqActivity>;

PluginEvent<bool>& XqActivity::OnChangeVisibleState() {
    struct Visibility {
        PluginEvent<bool> changed{[] {
            ActivityClass::CallStatic(METHOD_CALLBACK_CHANGE_VISIBLE_STATE,
                                      {XqAndroidJavaCallback::ProxyCallback(&InvokeOnChangeVisibleState)});
        }};
    };
    static PerRun<Visibility> visibility;
    return visibility->changed;
}

void XqActivity::InvokeOnChangeVisibleState(bool isVisible) {
    if (OnChangeVisibleState().IsEmpty()) return;
    if (!isVisible) return OnChangeVisibleState().Raise(false);
    IScheduler& scheduler = Scheduler::Instance();
    scheduler.CallMethodFromMainThread(&scheduler, [] { OnChangeVisibleState().Raise(true); });
}

void XqActivity::ShowPopup(const std::string& title, const std::string& message, bool isCancelable,
                           const std::vector<XqAndroidButtonOnPopup>& buttons, bool isBoldAcceptButton) {
    CustomDebug::Log("ShowPopup " + title + ": " + message);
    constexpr size_t places = 3;
    JavaTexts labels(places);
    std::array<JavaReference, places> proxies;
    for (const XqAndroidButtonOnPopup& button : buttons) {
        const auto place = static_cast<size_t>(button.index);
        if (place >= places) continue;
        labels[place] = button.label;
        proxies[place] = XqAndroidJavaCallback::ProxyCallback(button.clickCallback);
    }
    ActivityClass::CallStatic(METHOD_SHOW_POPUP, {title, message, isCancelable, labels, proxies[0], proxies[1],
                                                  proxies[2], isBoldAcceptButton});
}

void XqActivity::ShowToast(const std::string& text) { ActivityClass::CallStatic(METHOD_SHOW_TOAST, {text}); }

void XqActivity::SetDebugEnable(bool value) { ActivityClass::CallStatic(METHOD_DEBUG_ENABLE, {value}); }
bool XqActivity::IsNeedUpdate() { return ActivityClass::CallStatic<bool>(METHOD_IS_NEED_TO_UPDATE); }

bool XqActivity::IsReferrerInfoValid() { return ActivityClass::CallStatic<bool>(METHOD_IS_REFERRER_INFO_VALID); }
std::string XqActivity::ReferrerScheme() { return ActivityClass::CallStatic<std::string>(METHOD_GET_REFERRER_SCHEME); }
std::string XqActivity::ReferrerInfo() { return ActivityClass::CallStatic<std::string>(METHOD_GET_REFERRER_INFO); }
std::string XqActivity::ReferrerString() { return ActivityClass::CallStatic<std::string>(METHOD_GET_REFERRER_STRING); }
void XqActivity::ProcessReferrer() { ActivityClass::CallStatic(METHOD_PROCESS_REFERRER); }

}  // namespace Tambrel
