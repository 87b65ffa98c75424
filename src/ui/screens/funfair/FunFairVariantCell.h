#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "services/data/FunFairData.h"

namespace Engine {
class Animator;
class Button;
class Image;
}  // namespace Engine

namespace Tambrel {

class CancellableRewardVideoButton;
class FunFairAssetService;
class IPrefsService;

// One look of a ride in the unlock panel. Its animator shows the button that builds only while it is selected.
class FunFairVariantCell final : public Engine::Component {
public:
    static void Describe(Engine::Describer<FunFairVariantCell>& type);

    void Initialize(const std::string& itemId, const ItemVariant& variant);
    void SetSelected(bool isSelected);

    Engine::SceneObject& ActionButtonGo() const { return *actionButtonGo; }
    // A cell has one of the two.
    Engine::Ref<Engine::Button> GetHammersButton() const;
    Engine::Ref<CancellableRewardVideoButton> GetRewardedVideoButton() const;

    ItemVariant Variant;
    Engine::Event<FunFairVariantCell&> SelectClick;

private:
    void OnWake() override;
    void OnEnable() override;
    void SelectButton_OnClick() { SelectClick.Raise(*this); }
    void TryShowHandOnBuildButton();

    // Set in the template
    Engine::Ref<Engine::Image> variantImage;
    Engine::Ref<Engine::Animator> selectionAnimator;
    Engine::Ref<Engine::Button> selectButton;
    Engine::Ref<Engine::SceneObject> actionButtonGo, handIcon;

    const FunFairAssetService* funFairAssetService = nullptr;
    IPrefsService* prefsService = nullptr;
};

}  // namespace Tambrel
