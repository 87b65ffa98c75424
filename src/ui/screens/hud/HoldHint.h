#pragma once
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"

namespace Engine {
class CanvasGroup;
}

namespace Tambrel {

struct GrindFinishEventInfo;

// Tells a player who only taps that the finger must stay down: shows itself when it has been up for a while before the
// toy is ground.
class HoldHint final : public Engine::Component {
public:
    static void Describe(Engine::Describer<HoldHint>& type);

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;

    void OnTouchEnded();
    void OnGrindFinished(const GrindFinishEventInfo&);
    void FadeTo(float alpha, float delay = 0);

    Engine::Ref<Engine::CanvasGroup> hint;  // these two set in the template
    float delaySeconds = 0.6f;

    bool isGrinding = true;
    Engine::Subscriptions subscriptions;
};

}  // namespace Tambrel
