#pragma once
#include "kit/items/UiPopup.h"
#include "kit/rateus/IRateUsPersistence.h"

namespace Engine {
class Button;
}

namespace Kit {

// Asks the player, once, for one to five stars. Whoever gives many is led to the store.
class RateUsPopup : public UiPopup {
public:
    static void Describe(Engine::Describer<RateUsPopup>& type);

    static constexpr int StartCountToSendRating = 4;

    // Whether the question has opened; only then does it count as asked. The persistence must outlive the popup.
    static bool Show(IRateUsPersistence& persistence);
    static bool Show();  // with the kit's own
    static Engine::Event<>& OnExit();

    // A button, and the look that stands in its place while it can't be used.
    struct StateButton {
        static void Describe(Engine::Describer<StateButton>& type);
        void SetActive(bool active) const;

        Engine::Ref<Engine::Button> activeButton;
        Engine::Ref<Engine::SceneObject> inactiveButtonRoot;
    };

    struct StarButton {
        static void Describe(Engine::Describer<StarButton>& type);

        Engine::Ref<Engine::Button> button;
        Engine::Ref<Engine::Component> bounceAnimator;  // invites a tap, until the first
        Engine::Ref<Engine::Component> fillStar;
    };

protected:
    void OnStart() override { ShowStars(0); }
    void OnEnable() override;
    virtual void ClosePopup();

private:
    void StarButton_OnClick(int index);
    void RateButton_OnClick();
    void ShowStars(int count);

    // Set in the template
    Engine::Ref<Engine::Button> closePopupButton, nextStateButton;
    StateButton rateStateButton;
    std::vector<StarButton> starButtons;

    int currentRateStars = 0;
};

}  // namespace Kit
