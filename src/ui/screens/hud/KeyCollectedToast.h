#pragma once
#include "engine/scene/Component.h"
#include "engine/tweens/Tween.h"

namespace Engine {
class CanvasGroup;
class ParticleSystem;
}  // namespace Engine

namespace Tambrel {

// A card with a key on it. The key flies off to its place.
class KeyCollectedToast final : public Engine::Component {
public:
    static void Describe(Engine::Describer<KeyCollectedToast>& type);

    Engine::Sequence Run(const Engine::Transform& uiKey);

private:
    void OnWake() override;

    // Set in the template
    Engine::Ref<Engine::Transform> keyRoot;
    Engine::Ref<Engine::Transform> scaleRoot;      // pops up, with the key in it
    Engine::Ref<Engine::Transform> notScaledRoot;  // where the key flies
    Engine::Ref<Engine::CanvasGroup> canvasGroup;

    Engine::Ref<Engine::ParticleSystem> trailVfx;  // the first below; may be missing
};

}  // namespace Tambrel
