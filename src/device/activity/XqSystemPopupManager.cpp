#include "device/activity/XqSystemPopupManager.h"

#include "device/activity/XqActivity.h"
#include "engine/core/Digest.h"
#include "engine/core/Errors.h"
#include "engine/core/Run.h"
#include "framework/diagnostics/CustomDebug.h"

#include <map>

using namespace Engine;

namespace Tambrel {

namespace {

struct SystemPopups {
    bool isInitialized = false;
    std::map<std::string, Delegate<>> sendersCallback;

    void CheckInitialization() const {
        if (!isInitialized) throw InvalidOperation("XqSystemPopupManager: You need to Initialize() it first!");
    }
};
PerRun<SystemPopups> systemPopups;

std::string PopupText(const std::optional<std::string>& text) {
    if (!text) CustomDebug::LogWarning("Provided value is null");
    return text.value_or("");
}

}  // namespace

void XqSystemPopupManager::Initialize() { systemPopups->isInitialized = true; }

void XqSystemPopupManager::ShowPopupWithoutButtons(const std::optional<std::string>& title,
                                                   const std::optional<std::string>& message) {
    systemPopups->CheckInitialization();
    XqActivity::ShowPopup(PopupText(title), PopupText(message), false, {}, false);
}

void XqSystemPopupManager::HidePopupWithoutButtons() { systemPopups->CheckInitialization(); }

void XqSystemPopupManager::ShowPopUp(const std::string&, const std::string&, const std::string&, Delegate<>) {
    systemPopups->CheckInitialization();
}

void XqSystemPopupManager::ShowPopUpWithTwoButtons(const std::string&, const std::string&, const std::string&,
                                                   const std::string&, Delegate<>, Delegate<>, bool, bool) {
    systemPopups->CheckInitialization();
}

std::string XqSystemPopupManager::CheckCallback(Delegate<> callback) {
    if (!callback) return {};
    return systemPopups->sendersCallback.emplace(RandomIdentifier(), std::move(callback)).first->first;
}

void XqSystemPopupManager::PopUpManagerCallback(const std::string& callbackName) {
    if (const auto found = systemPopups->sendersCallback.extract(callbackName)) found.mapped()();
}

}  // namespace Tambrel
