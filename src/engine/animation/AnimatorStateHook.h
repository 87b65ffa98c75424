#pragma once
#include "engine/resources/Asset.h"

namespace Engine {

class Animator;

// Code that hangs on a state of a controller and is told when an animator comes and goes. Found by its type:
//
//     for (ScoreShown* hook : animator->Hooks<ScoreShown>()) ...
//
// Each animator has hooks of its own, copied from the controller's. One that is shared serves all animators of the
// controller.
class AnimatorStateHook : public Asset {
public:
    static void Describe(Describer<AnimatorStateHook>& type) { type.Base<Asset>(); }

    virtual void OnEnter(Animator&) {}
    virtual void OnLeave(Animator&) {}
    virtual bool IsShared() const { return false; }
};

}  // namespace Engine
