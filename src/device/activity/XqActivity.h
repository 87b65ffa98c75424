#pragma once
#include "device/activity/PluginEvent.h"

#include <string>
#include <vector>

namespace Tambrel {

struct XqAndroidButtonOnPopup {
    enum class ButtonIndex { Positive = 0, Negative = 1, Neutral = 2 };

    std::string label;
    Engine::Delegate<> clickCallback;  // runs on the plug-in's thread
    ButtonIndex index = ButtonIndex::Positive;
};

// The phone's window around the game: whether it is seen, the system's own dialogs, and where the installation came
// from.
class XqActivity {
public:
    static constexpr const char* METHOD_CALLBACK_CHANGE_VISIBLE_STATE = "XqActivitySetCallbackChangeVisibleState";
    static constexpr const char* METHOD_SHOW_POPUP = "XqActivityShowPopup";
    static constexpr const char* METHOD_SHOW_TOAST = "XqActivityShowToast";
    static constexpr const char* METHOD_DEBUG_ENABLE = "XqActivitySetDebugEnable";
    static constexpr const char* METHOD_IS_NEED_TO_UPDATE = "XqActivityIsNeedToUpdate";
    static constexpr const char* METHOD_IS_REFERRER_INFO_VALID = "XqActivityGetIsReferrerInfoValid";
    static constexpr const char* METHOD_GET_REFERRER_SCHEME = "XqActivityGetReferrerScheme";
    static constexpr const char* METHOD_GET_REFERRER_INFO = "XqActivityGetReferrerInfo";
    static constexpr const char* METHOD_GET_REFERRER_STRING = "XqActivityGetReferrerString";
    static constexpr const char* METHOD_PROCESS_REFERRER = "XqActivityProcessReferrer";

    // False comes at once on the plug-in's thread, as the main one may never run again. True comes on the main thread.
    static PluginEvent<bool>& OnChangeVisibleState();

    // Of two buttons with the same index, the later one is shown.
    static void ShowPopup(const std::string& title, const std::string& message, bool isCancelable,
                          const std::vector<XqAndroidButtonOnPopup>& buttons, bool isBoldAcceptButton = true);
    static void ShowToast(const std::string& text);

    static void SetDebugEnable(bool value);
    static bool IsNeedUpdate();

    static bool IsReferrerInfoValid();
    static std::string ReferrerScheme();
    static std::string ReferrerInfo();
    static std::string ReferrerString();
    static void ProcessReferrer();

private:
    static void InvokeOnChangeVisibleState(bool isVisible);
};

}  // namespace Tambrel
