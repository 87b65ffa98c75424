#pragma once
#include "engine/animation/AnimatorStateHook.h"

namespace Tambrel {

// Marks the state in which a judge holds its score up.
class JudgeScoreAnimationState final : public Engine::AnimatorStateHook {
public:
    static void Describe(Engine::Describer<JudgeScoreAnimationState>& type) { type.Base<AnimatorStateHook>(); }

    void OnEnter(Engine::Animator& animator) override;
    void OnLeave(Engine::Animator& animator) override;
};

}  // namespace Tambrel
