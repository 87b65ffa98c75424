#pragma once
#include "engine/animation/AnimatorStateHook.h"
#include "engine/core/Event.h"

namespace Kit {

// These hang on the states in which an item's animator shows and hides it. The step ends when the state is left, so
// each needs a way out:
//
//     Showing:
//       hooks: [{class: Kit.UiItemShowStateObserver}]
//       transitions: [{to: Shown}]

class UiItemShowStateObserver final : public Engine::AnimatorStateHook {
public:
    static void Describe(Engine::Describer<UiItemShowStateObserver>& type) { type.Base<AnimatorStateHook>(); }

    void OnEnter(Engine::Animator&) override { OnUiItemShow.Raise(); }
    void OnLeave(Engine::Animator&) override { OnUiItemShown.Raise(); }

    Engine::Event<> OnUiItemShow, OnUiItemShown;
};

class UiItemHideStateObserver final : public Engine::AnimatorStateHook {
public:
    static void Describe(Engine::Describer<UiItemHideStateObserver>& type) { type.Base<AnimatorStateHook>(); }

    void OnEnter(Engine::Animator&) override { OnUiItemHide.Raise(); }
    void OnLeave(Engine::Animator&) override { OnUiItemHidden.Raise(); }

    Engine::Event<> OnUiItemHide, OnUiItemHidden;
};

}  // namespace Kit
