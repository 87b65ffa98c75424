#pragma once
#include "engine/animation/AnimatorController.h"
#include "engine/core/Dictionary.h"
#include "ui/screens/announcer/ToastType.h"

namespace Engine {
class Animator;
}

namespace Tambrel {

// How buttons move by themselves, and what the announcer says.
class GuiData final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<GuiData>& type);

    std::shared_ptr<Engine::AnimatorController> buttonStaticController;
    std::shared_ptr<Engine::AnimatorController> buttonBounceController;
    Engine::Dictionary<ToastType, std::vector<std::string>> announcerPhrases;  // one of them by chance

    // A bouncing button draws the eye.
    void SetButtonBounceActive(Engine::Animator& animator, bool isActive) const;
};

}  // namespace Tambrel
