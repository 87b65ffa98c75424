#pragma once
#include "services/screens/ScreenType.h"

#include <functional>

namespace Tambrel {

class PopupBase;
class ScreenBase;

// Shows screens and popups.
class IScreenService {
public:
    using ScreenFilter = std::function<bool(const ScreenBase&)>;

    virtual ~IScreenService() = default;

    // The new screen takes the place of those shown before, or of those that the filter picks.
    virtual ScreenBase& ShowScreen(ScreenType type, const ScreenFilter& closing = nullptr) = 0;
    virtual ScreenBase& ShowScreen(ScreenBase& screen, const ScreenFilter& closing = nullptr) = 0;
    virtual void DestroyActiveScreens(const ScreenFilter& closing = nullptr) = 0;

    virtual bool IsShowingPopup() const = 0;
    virtual PopupBase& ShowPopup(PopupType type) = 0;
    virtual void DestroyPopup(PopupBase& popup) = 0;
};

}  // namespace Tambrel
