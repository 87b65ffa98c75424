#pragma once
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"
#include "framework/contracts/Advertising.h"
#include "game/meta/funfair/FunFairTypes.h"

namespace Engine {
class Button;
class Image;
class Label;
class Slider;
}  // namespace Engine

namespace Tambrel {

class CancellableRewardVideoButton;
class DecorObject;

// One decoration in the list: how far it has come, and a button for its next piece.
class DecorCell final : public Engine::Component {
public:
    static void Describe(Engine::Describer<DecorCell>& type);

    void Initialize(DecorObject& object, RewardedVideoShowingAdsState showState);
    DecorObjectStatus Status() const;
    void UpdateVisual(DecorObjectStatus status);
    void OpenItem(const std::string& placement);  // empty when it was free

private:
    void OnEnable() override;
    void OnDisable() override;
    void GetButton_OnClick() { OpenItem({}); }

    // Set in the template
    Engine::Ref<Engine::Button> getButton;
    Engine::Ref<CancellableRewardVideoButton> adsGetButton;
    Engine::Ref<Engine::SceneObject> incompleteRoot, completeRoot, lockedRoot;
    Engine::Ref<Engine::Slider> progressSlider;
    Engine::Ref<Engine::Label> progressLabels;
    std::vector<Engine::Ref<Engine::Image>> icons;

    Engine::Ref<DecorObject> decorObject;
    Engine::Subscriptions buttons;
};

}  // namespace Tambrel
