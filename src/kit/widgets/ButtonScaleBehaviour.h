#pragma once
#include "engine/canvas/PointerEvents.h"
#include "engine/scene/Component.h"
#include "engine/tweens/Ease.h"

namespace Kit {

// The kit's; the game's own is in ui/framework/buttons/.
// Lets its object give way under the finger and spring back.
class ButtonScaleBehaviour : public Engine::Component,
                             public Engine::IPointerDown,
                             public Engine::IPointerUp,
                             public Engine::IPointerExit {
public:
    static void Describe(Engine::Describer<ButtonScaleBehaviour>& type);

protected:
    void OnPointerDown(const Engine::PointerEvent& event) override;
    void OnPointerUp(const Engine::PointerEvent& event) override;
    void OnPointerExit(const Engine::PointerEvent& event) override;
    void OnDestroy() override;

private:
    void ScaleTo(const Engine::Vector2& scale, float seconds, Engine::Ease ease);

    // Set in the template
    Engine::Ease pointerDownEase = Engine::Ease::OutSine;
    float pointerDownDuration = 0.1f;
    Engine::Vector2 pointerDownScale{0.9f};
    Engine::Ease pointerUpEase = Engine::Ease::OutElastic;
    float pointerUpDuration = 0.5f;
    Engine::Vector2 pointerUpScale{1};
};

}  // namespace Kit
