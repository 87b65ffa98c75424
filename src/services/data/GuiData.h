#pragma once
#include "engine/animation/AnimatorController.h"

namespace Engine {
class Animator;
}

namespace Tambrel {

// How buttons move by themselves.
class GuiData final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<GuiData>& type);

    std::shared_ptr<Engine::AnimatorController> buttonStaticController;
    std::shared_ptr<Engine::AnimatorController> buttonBounceController;

    // A bouncing button draws the eye.
    void SetButtonBounceActive(Engine::Animator& animator, bool isActive) const;
};

}  // namespace Tambrel
