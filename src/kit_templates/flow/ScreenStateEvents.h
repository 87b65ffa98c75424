#pragma once
#include "kit/items/IScreenStateEvents.h"

namespace Kit {

class ScreenStateEvents final : public IScreenStateEvents {
public:
    Engine::Event<>& OnShow() override { return onShow; }
    Engine::Event<>& OnHide() override { return onHide; }
    void Show() override { onShow.Raise(); }
    void Hide() override { onHide.Raise(); }

private:
    Engine::Event<> onShow, onHide;
};

}  // namespace Kit
