#pragma once
#include "engine/canvas/PointerEvents.h"
#include "engine/maths/Curve.h"
#include "engine/resources/Asset.h"
#include "engine/tweens/Tween.h"

#include <memory>

namespace Engine {
class Button;
}

namespace Tambrel {

// How a button grows or shrinks on one occasion.
class ScaleData final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<ScaleData>& type);

    Engine::Curve ease = Engine::Curve::Linear(0, 0, 1, 1);
    float duration = 0.1f;
    Engine::Vector3 scale{1};
};

// The game's own; the kit's is in kit/widgets/.
// Lets a button give way under the finger, and pulse while it waits to be pressed.
class ButtonScaleBehaviour final : public Engine::Component,
                                   public Engine::IPointerDown,
                                   public Engine::IPointerUp,
                                   public Engine::IPointerExit {
public:
    static void Describe(Engine::Describer<ButtonScaleBehaviour>& type);

    bool IsEnabled() const { return isEnabled; }
    void SetIsEnabled(bool enable);
    bool IsIdleBlocked() const { return isIdleBlocked; }
    void SetIdleBlocked(bool block);  // no pulse for now
    bool InteractionActive() const;
    void UpdateIdleAnimation();

private:
    enum class State { None, AnimatingPointerDown, AnimatingPointerUp, AnimatingIdle };

    void OnWake() override;
    void OnEnable() override { UpdateIdleAnimation(); }
    void OnDisable() override;
    void OnUpdate() override;
    void OnPointerDown(const Engine::PointerEvent& event) override;
    void OnPointerUp(const Engine::PointerEvent& event) override;
    void OnPointerExit(const Engine::PointerEvent& event) override;

    void Release();
    void Stop();
    Engine::Tween Scale(const ScaleData& data);

    // Set in the template
    bool disableIfNotInteractable = true;
    bool enableIdleAnimation = false;
    std::shared_ptr<ScaleData> pointerDownScaleData, pointerUpScaleData;
    std::shared_ptr<ScaleData> scaleUpIdleData, scaleDownIdleData;

    Engine::Ref<Engine::Button> button;
    State currentState = State::None;
    bool lastInteractableCheck = true;
    bool isEnabled = true;
    bool isIdleBlocked = false;
};

}  // namespace Tambrel
