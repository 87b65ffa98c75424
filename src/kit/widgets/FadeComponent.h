#pragma once
#include "engine/core/Event.h"
#include "engine/maths/Curve.h"
#include "engine/scene/Component.h"

namespace Engine {
class Image;
}

namespace Kit {

// Covers the screen and uncovers it again. Nothing behind it can be touched meanwhile.
class FadeComponent : public Engine::Component {
public:
    static void Describe(Engine::Describer<FadeComponent>& type);

    // A fade that is under way ends at once, and its callback comes first.
    virtual void FadeIn(Engine::Delegate<> onEnd) { DoFade(1, fadeInCurve, std::move(onEnd)); }
    virtual void FadeOut(Engine::Delegate<> onEnd) { DoFade(0, fadeOutCurve, std::move(onEnd)); }

protected:
    void OnStart() override;
    virtual void DoFade(float alpha, const Engine::Curve& curve, Engine::Delegate<> onEnd);

private:
    // Set in the template
    Engine::Ref<Engine::Image> image;
    Engine::Curve fadeInCurve = Engine::Curve::Linear(0, 0, 1, 1), fadeOutCurve = fadeInCurve;
    float duration = 0.3f;
};

}  // namespace Kit
