#pragma once
#include "kit/items/UiPopup.h"

namespace Engine {
class Button;
}

namespace Kit {

// Says that there is no connection. Its button closes it.
class NoInternetPopupBase : public UiPopup {
public:
    static void Describe(Engine::Describer<NoInternetPopupBase>& type);

    using UiPopup::Initialize;
    // What the button does before it closes the popup, from now on.
    virtual void Initialize(Engine::Delegate<> hideCallback) { onHideCallback = std::move(hideCallback); }

protected:
    void OnEnable() override;
    void OnDisable() override;
    virtual void RetryButton_OnClick();

    Engine::Subscription retryClick;

private:
    Engine::Ref<Engine::Button> retryButton;  // set in the template
    Engine::Delegate<> onHideCallback;
};

}  // namespace Kit
