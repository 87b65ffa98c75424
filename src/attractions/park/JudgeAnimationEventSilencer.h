#pragma once
#include "engine/scene/Component.h"

namespace Kit {

// Hears the events at the ends of a judge's reactions, which would be errors if nobody did. Beside the animator.
class JudgeAnimationEventSilencer final : public Engine::Component {
public:
    static void Describe(Engine::Describer<JudgeAnimationEventSilencer>& type);

private:
    void BestEnd() {}
    void GoodEnd() {}
    void BadEnd() {}
};

}  // namespace Kit
