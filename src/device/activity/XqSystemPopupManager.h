#pragma once
#include "engine/core/Event.h"

#include <optional>
#include <string>

namespace Tambrel {

// The system's own popups. Android shows only the one without buttons, and never hides it; the other operations are for
// the other kind of phone. Each is an error before `Initialize`.
class XqSystemPopupManager {
public:
    static void Initialize();

    static void ShowPopupWithoutButtons(const std::optional<std::string>& title,
                                        const std::optional<std::string>& message);
    static void HidePopupWithoutButtons();
    static void ShowPopUp(const std::string& title, const std::string& message, const std::string& buttonTitle,
                          Engine::Delegate<> callback = nullptr);
    static void ShowPopUpWithTwoButtons(const std::string& title, const std::string& message,
                                        const std::string& firstButtonTitle, const std::string& secondButtonTitle,
                                        Engine::Delegate<> firstButtonCallback = nullptr,
                                        Engine::Delegate<> secondButtonCallback = nullptr, bool isVerticalLayout = true,
                                        bool isSecondButtonBold = true);

    // Native code knows a callback by a name, and calls it once. No callback has the empty name.
    static std::string CheckCallback(Engine::Delegate<> callback);
    static void PopUpManagerCallback(const std::string& callbackName);
};

}  // namespace Tambrel
