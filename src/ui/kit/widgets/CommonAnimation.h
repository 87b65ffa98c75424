#pragma once
#include "engine/describe/Class.h"
#include "engine/tweens/Tween.h"

namespace Kit {

ENGINE_ENUM(LoopType, int, Restart = 0, Yoyo = 1, Incremental = 2)

// The timing of a tween, as a field of a component.
struct CommonAnimation {
    static void Describe(Engine::Describer<CommonAnimation>& type);
    virtual ~CommonAnimation() = default;

    virtual float Time() const { return duration + delay; }
    void SetupData(const CommonAnimation& other);  // takes over all but how it loops

    float duration = 0;
    Engine::Curve curve = Engine::Curve::Linear(0, 0, 1, 1);
    float delay = 0;
    bool loop = false;  // without end
    LoopType loopType = LoopType::Restart;
    bool shouldUseUnscaledDeltaTime = false;
};

}  // namespace Kit
