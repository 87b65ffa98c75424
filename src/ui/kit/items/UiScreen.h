#pragma once
#include "ui/kit/items/UiBaseItem.h"
#include "ui/kit/items/UiScreenType.h"

namespace Kit {

// The root of a screen, of which one shows at a time.
class UiScreen : public UiBaseItem<UiScreenType::ScreenDefinition> {
public:
    static void Describe(Engine::Describer<UiScreen>& type) { type.Base<UiBaseItem>(); }
};

}  // namespace Kit
