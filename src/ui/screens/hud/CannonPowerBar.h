#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class Image;
class ParticleSystem;
class RectTransform;
}  // namespace Engine

namespace Tambrel {

struct AimFinishEventInfo;

// Shows how strong the shot would be now: a pointer runs up and down the bar, which is lit below it. Stopping it in the
// green makes stars fly.
class CannonPowerBar final : public Engine::Component {
public:
    static void Describe(Engine::Describer<CannonPowerBar>& type);

private:
    void OnEnable() override;
    void OnUpdate() override;
    void OnAimFinished(const AimFinishEventInfo& aim);

    // Set in the template
    Engine::Ref<Engine::RectTransform> arrowRoot;  // hangs in the bar
    Engine::Ref<Engine::Image> fillImage;          // lights the bar up to there
    Engine::Ref<Engine::ParticleSystem> perfectVfx;
};

}  // namespace Tambrel
