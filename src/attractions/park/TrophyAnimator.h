#pragma once
#include "engine/animation/AnimatorStateHook.h"
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"

namespace Kit {

// On the states in which a trophy appears. One serves all trophies, so whoever listens hears of each.
class TrophyAnimatorAppearanceStateBehaviour final : public Engine::AnimatorStateHook {
public:
    static void Describe(Engine::Describer<TrophyAnimatorAppearanceStateBehaviour>& type) {
        type.Base<AnimatorStateHook>();
    }

    void OnLeave(Engine::Animator&) override { Exit.Raise(); }
    bool IsShared() const override { return true; }

    Engine::Event<> Exit;
};

// Added to a trophy that was just won, to let it appear.
class TrophyAnimator final : public Engine::Component {
public:
    static void Describe(Engine::Describer<TrophyAnimator>& type) { type.Base<Component>(); }

    // Triggers of its animator
    static constexpr const char* AppearanceToFloat = "AppearanceToFloat";
    static constexpr const char* AppearanceToIdle = "AppearanceToIdle";
    static constexpr const char* Idle = "Idle";

    void RunAppearanceToFloat();
    void RunAppearanceToIdle();
    void RunIdle();  // shows in this very frame

    void SetAppearanceExitListening(bool isListening);
    Engine::Event<TrophyAnimator&> AppearanceExit;

private:
    void OnWake() override;
    void OnEnable() override { SetAppearanceExitListening(true); }
    void OnDisable() override { SetAppearanceExitListening(false); }
    void AppearanceStateBehaviour_OnExit() { AppearanceExit.Raise(*this); }

    Engine::Ref<Engine::Animator> trophyAnimator;
    std::vector<Engine::Ref<TrophyAnimatorAppearanceStateBehaviour>> appearanceStateBehaviours;
    Engine::Subscriptions exits;
};

}  // namespace Kit
