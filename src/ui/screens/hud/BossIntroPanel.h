#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class CanvasGroup;
class Image;
class Label;
class ParticleSystem;
}  // namespace Engine

namespace Tambrel {

// Announces the boss when its level is begun for the first time.
class BossIntroPanel final : public Engine::Component {
public:
    static void Describe(Engine::Describer<BossIntroPanel>& type);

    void RunIntro();

private:
    void OnWake() override;
    void OnEnable() override;

    void OnFirstGrindStarted();

    // Set in the template
    Engine::Ref<Engine::CanvasGroup> canvasGroup;
    Engine::Ref<Engine::Label> titleLabel;  // slides in from where it is placed
    Engine::Ref<Engine::Transform> alertSignAnchor, alertTextAnchor;
    Engine::Ref<Engine::Image> bossImage;
    Engine::Ref<Engine::ParticleSystem> backParticleSystem;
};

}  // namespace Tambrel
