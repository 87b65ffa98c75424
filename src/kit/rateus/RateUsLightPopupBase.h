#pragma once
#include "kit/items/UiPopup.h"

namespace Engine {
class Button;
}

namespace Kit {

// The frame of a question for a rating without stars. A subclass says what its two buttons do.
class RateUsLightPopupBase : public UiPopup {
public:
    static void Describe(Engine::Describer<RateUsLightPopupBase>& type);

protected:
    void OnEnable() override;
    virtual void RateButton_OnClick() {}
    virtual void CloseButton_OnClick() {}

private:
    Engine::Ref<Engine::Button> closeButton, rateButton;  // set in the template
};

}  // namespace Kit
