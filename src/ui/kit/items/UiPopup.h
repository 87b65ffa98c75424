#pragma once
#include "ui/kit/items/UiBaseItem.h"
#include "ui/kit/items/UiPopupType.h"

namespace Kit {

// The root of a window that lies over the screen, and over the popups before it.
class UiPopup : public UiBaseItem<UiPopupType::PopupDefinition> {
public:
    static void Describe(Engine::Describer<UiPopup>& type) { type.Base<UiBaseItem>(); }
};

}  // namespace Kit
