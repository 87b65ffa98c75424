/*
 * Runs a controller's states: Advance moves the playing clip on, shows its pose, calls its events
 * and follows transitions into the next state. Conditions are tested against `values`, a copy of
 * the controller's parameters made when first needed. Leave and Enter tell the hooks of a state
 * when it ends and begins. Hooks and event handlers may destroy, rebind or advance this very
 * animator, so Advance, Enter and CallEvents hold a Ref to it and shared copies of the clips, and
 * compare them again after calling out.
 */
#include "engine/animation/Animator.h"

#include "engine/animation/Animators.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/core/Log.h"
#include "engine/resources/AssetCopy.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>

namespace Engine {

using Kind = AnimatorParameter::Kind;

Animator::Animator() = default;
Animator::~Animator() = default;

void Animator::Describe(Describer<Animator>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(Animator, controller, keepsState, isUnscaled, speed);
}
ENGINE_REGISTER(Animator);

void Animator::OnEnable() { Animators::Add(*this); }

void Animator::OnDisable() {
    Animators::Remove(*this);
    // Switching off just the component keeps the state; it is lost only when the object itself is
    // inactive.
    if (!keepsState && !Owner().IsActive()) Rebind();
}

void Animator::SetController(std::shared_ptr<AnimatorController> newController) {
    // Must come first: Leave tells the hooks of the old controller, and the entries in `hooks`
    // point to that controller's states.
    Rebind();
    hooks.clear();
    controller = std::move(newController);
}

void Animator::Rebind() {
    Leave();
    clip = fadingClip = nullptr;
    values.clear();
}

Animator::Value* Animator::FindValue(AnimatorName name) {
    // Filled on first use, also after Rebind, so values can be set before the first Advance. The
    // pointer returned goes into `values` and ends with the next Rebind.
    if (values.empty() && controller) {
        for (const auto& [parameterName, parameter] : controller->parameters) {
            values.push_back({parameterName, parameter.kind, parameter.start});
        }
    }
    const auto found = std::ranges::find(values, name, &Value::name);
    return found == values.end() ? nullptr : &*found;
}

void Animator::SetValue(AnimatorName name, Kind kind, int value) {
    Value* found = FindValue(name);
    if (found && found->kind == kind) found->current = value;
    else Log::Warning("The animator has no such parameter.", this);
}

int Animator::GetValue(AnimatorName name, Kind kind) {
    const Value* found = FindValue(name);
    return found && found->kind == kind ? found->current : 0;
}

void Animator::SetTrigger(AnimatorName name) { SetValue(name, Kind::Trigger, 1); }
void Animator::ClearTrigger(AnimatorName name) { SetValue(name, Kind::Trigger, 0); }
void Animator::SetBool(AnimatorName name, bool value) { SetValue(name, Kind::Bool, value); }
void Animator::SetInteger(AnimatorName name, int value) { SetValue(name, Kind::Integer, value); }
bool Animator::GetBool(AnimatorName name) { return GetValue(name, Kind::Bool) != 0; }
int Animator::GetInteger(AnimatorName name) { return GetValue(name, Kind::Integer); }

std::vector<std::string> Animator::TriggerNames() const {
    std::vector<std::string> names;
    if (!controller) return names;
    for (const auto& [name, parameter] : controller->parameters) {
        if (parameter.kind == Kind::Trigger) names.push_back(name);
    }
    return names;
}

ClipPlayer* Animator::Clip() {
    // Asking for the state's name, time or length comes through here too, so it can enter the
    // first state and tell its hooks.
    if (!clip && controller && !controller->states.IsEmpty()) Enter(controller->states.begin()->first, 0);
    return clip.get();
}

const std::string& Animator::StateName() {
    static const std::string none;
    const ClipPlayer* playing = Clip();
    return playing ? playing->StateName() : none;
}
float Animator::NormalisedTime() {
    const ClipPlayer* playing = Clip();
    return playing ? playing->NormalisedTime() : 0;
}
float Animator::ClipLength() {
    const ClipPlayer* playing = Clip();
    return playing ? playing->Length() : 0;
}

const std::vector<Animator::StateHook>& Animator::AllHooks() {
    if (!hooks.empty() || !controller) return hooks;
    for (const auto& [name, state] : controller->states) {
        for (const std::shared_ptr<AnimatorStateHook>& hook : state.hooks) {
            // A hook that isn't shared is copied, so that what it remembers belongs to this
            // animator alone.
            if (hook) hooks.push_back({&state, hook->IsShared() ? hook : CopyAsset(*hook)});
        }
    }
    return hooks;
}

void Animator::TellHooks(void (AnimatorStateHook::*what)(Animator&)) {
    const Ref<Animator> self = this;
    const AnimatorState* state = &clip->State();
    // Walks a copy, since a hook may call SetController, which clears the list. The state is
    // fetched beforehand for the same reason: `clip` may change on the way.
    for (const StateHook& entry : std::vector<StateHook>(AllHooks())) {
        if (entry.state != state || !self) continue;
        try {
            ((*entry.hook).*what)(*this);
        } catch (...) {
            Log::Error("A state hook failed: " + MessageOf(std::current_exception()), this);
        }
    }
}

bool Animator::IsReady(const AnimatorTransition& transition, bool isFromAnyState) {
    if (!controller->states.Contains(transition.to)) return false;
    bool hasTrigger = false;
    for (const AnimatorCondition::Part& part : transition.when.parts) {
        const Value* value = FindValue(part.name);
        if (!value || !part.Holds(value->current)) return false;
        hasTrigger |= value->kind == Kind::Trigger;
    }
    // A lasting condition would begin its own state anew in every frame.
    return !isFromAnyState || hasTrigger || transition.to != clip->StateName();
}

const AnimatorTransition* Animator::FindTransition(bool atEnd) {
    const auto find = [&](const std::vector<AnimatorTransition>& transitions, bool isFromAnyState) {
        const auto found = std::ranges::find_if(transitions, [&](const AnimatorTransition& transition) {
            // A transition without conditions waits for the end as well, or it would leave its
            // state at once. Each transition thus belongs to just one of the two searches that
            // Advance makes.
            const bool waitsForEnd = transition.atEnd || transition.when.parts.empty();
            return waitsForEnd == atEnd && IsReady(transition, isFromAnyState);
        });
        return found == transitions.end() ? nullptr : &*found;
    };
    // The controller's own transitions are open from any state and go before those of the current
    // one.
    const AnimatorTransition* found = find(controller->transitions, true);
    return found ? found : find(clip->State().transitions, false);
}

void Animator::Follow(const AnimatorTransition& transition) {
    for (const AnimatorCondition::Part& part : transition.when.parts) {
        Value* value = FindValue(part.name);
        // Used up before Enter, so that a trigger which a hook sets during the change isn't wiped.
        if (value && value->kind == Kind::Trigger) value->current = 0;
    }
    Enter(transition.to, transition.blend);
}

void Animator::Leave() {
    // A hook that calls Rebind from OnLeave comes back here; the flag keeps the hooks from being
    // told twice.
    if (!clip || std::exchange(isLeaving, true)) return;
    TellHooks(&AnimatorStateHook::OnLeave);
    isLeaving = false;
}

void Animator::Enter(const std::string& stateName, float blendSeconds) {
    const Ref<Animator> self = this;
    const std::shared_ptr<ClipPlayer> left = clip;
    Leave();
    if (!self || clip != left) return;  // a hook had it begin anew

    // A blend that begins during another drops the older fading clip, so at most two clips are
    // shown.
    fadingClip = blendSeconds > 0 ? clip : nullptr;
    blend = blendSeconds;
    blended = 0;
    // Set before the hooks are told, since TellHooks takes the state from `clip`.
    clip = std::make_shared<ClipPlayer>(controller, stateName, Pose());
    TellHooks(&AnimatorStateHook::OnEnter);
}

// Spends the time clip by clip. With 0.5 seconds to go, 0.2 left in the clip and a transition
// waiting for its end, the step is 0.2 and the next round gives the other 0.3 to the new clip.
void Animator::Advance(float seconds) {
    const Ref<Animator> self = this;
    double left = seconds * speed;
    // A long frame may run through several clips. States that chase each other without taking time go on next frame.
    if (!Clip()) return;
    for (int passed = 0; passed < 16 && self && clip; ++passed) {
        if (const AnimatorTransition* ready = FindTransition(false)) {
            Follow(*ready);
            continue;
        }

        const std::shared_ptr<ClipPlayer> playing = clip, fading = fadingClip;
        const AnimatorTransition* next = FindTransition(true);
        // The tolerance counts a clip as ended when rounding leaves it just short.
        const bool reachesEnd = next && left >= playing->SecondsToEnd() - ClipPlayer::tolerance;
        const double step = reachesEnd ? playing->SecondsToEnd() : left;
        reachesEnd ? playing->GoToEnd() : playing->Advance(step);
        if (fading) fading->Advance(std::min<double>(step, blend - blended));  // no further than it can be seen
        blended += static_cast<float>(step);
        left = std::max(left - step, 0.0);

        ShowPose();
        if (seconds > 0 && !(CallEvents(fading) && CallEvents(playing))) return;
        if (blended >= blend) fadingClip = nullptr;
        // With 0 seconds events stay due, and the clip isn't left before a later call has had them
        // heard.
        if (!self || !reachesEnd || playing->DueEvent()) return;
        // A handler may have moved on already, with `playing` now only fading out.
        if (clip == playing) Follow(*next);
    }
}

void Animator::ShowPose() {
    const std::shared_ptr<ClipPlayer> playing = clip, fading = fadingClip;
    // 0.1 of a 0.4 second blend gives 0.25. Enter sets a fading clip only when `blend` is above 0,
    // so this never divides by 0. The fading clip is shown first and in full, then the new one
    // with its share.
    const float share = fading ? std::min(blended / blend, 1.0f) : 1;
    if (fading) fading->ShowPose(1);
    playing->ShowPose(share);
}

// False when a handler has ended or switched off this animator, or had it play something else.
bool Animator::CallEvents(const std::shared_ptr<ClipPlayer>& from) {
    if (!from || !from->DueEvent()) return true;
    const Ref<Animator> self = this;
    // Compared with how things were, not with true, so an animator that is advanced while switched
    // off calls its events too.
    const bool wasLive = IsActiveAndEnabled(), wasGoing = Owner().IsGoing();
    while (const AnimationEvent* event = from->DueEvent()) {
        // Marked before the call, or a handler that calls Advance would meet the same event again.
        from->MarkEventHeard();
        Call(event->call);
        if (!self || IsActiveAndEnabled() != wasLive || Owner().IsGoing() != wasGoing) return false;
        if (from != clip && from != fadingClip) return false;
    }
    return true;
}

void Animator::Call(const std::string& name) {
    bool isHeard = false;
    // Refs in a list of their own, since a handler may add or destroy components; one that is gone
    // reads as null and is passed over.
    const std::vector<Ref<Component>> components(Owner().Components().begin(), Owner().Components().end());
    for (const Ref<Component>& entry : components) {
        Component* component = entry.Get();
        const Method* method = component ? component->GetClass().FindMethod(name) : nullptr;
        if (!method) continue;
        isHeard = true;
        try {
            method->call(dynamic_cast<void*>(component));
        } catch (...) {
            Log::Error("Clip event " + name + ": " + MessageOf(std::current_exception()), component);
        }
    }
    if (!isHeard) Log::Warning("Nobody hears the clip event " + name + ".", this);
}

}  // namespace Engine
