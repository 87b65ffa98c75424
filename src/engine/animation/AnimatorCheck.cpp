// What only shows when a clip plays, found when content is checked.
#include "engine/animation/AnimatedField.h"
#include "engine/animation/Animator.h"
#include "engine/resources/ContentCheck.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>
#include <set>

namespace Engine {

namespace {

using Report = ContentCheck::Report;

// In play such a transition would just never happen, since Animator::IsReady turns down an unknown
// state or parameter without a word. One transition can give several reports: one for its target
// and one for each unknown parameter.
void CheckTransitions(const AnimatorController& controller, const std::vector<AnimatorTransition>& transitions,
                      const std::string& place, const Report& report) {
    for (const AnimatorTransition& transition : transitions) {
        if (!controller.states.Contains(transition.to)) {
            report("", place, "There is no state \"" + transition.to + "\" to go to.");
        }
        for (const AnimatorCondition::Part& part : transition.when.parts) {
            if (!controller.parameters.Contains(part.parameter)) {
                report("", place, "There is no parameter \"" + part.parameter + "\" to wait for.");
            }
        }
    }
}

// Whoever waits for the end of a clip that never plays would wait for ever.
void CheckWays(const AnimatorController& controller, const Report& report) {
    if (controller.states.IsEmpty() || controller.parameters.IsEmpty()) return;  // a skeleton's are played by name
    // Walks from the first state, where Animator::Clip begins, and from the targets of the
    // controller's own transitions, which are open from any state. Whether their conditions can
    // ever hold isn't looked at. With A leading to B, B to A, and C on its own, only C is
    // reported.
    std::set<std::string> reached;
    std::vector<std::string> next = {controller.states.begin()->first};
    const auto follow = [&](const std::vector<AnimatorTransition>& transitions) {
        for (const AnimatorTransition& transition : transitions) next.push_back(transition.to);
    };
    follow(controller.transitions);
    while (!next.empty()) {
        const std::string name = std::move(next.back());
        next.pop_back();
        // The insertion fails for a state met before, which ends the walk where states lead back
        // to each other. Unknown targets are passed over, as CheckTransitions reports them.
        if (controller.states.Contains(name) && reached.insert(name).second)
            follow(controller.states.At(name).transitions);
    }
    for (const auto& [name, state] : controller.states) {
        if (!reached.contains(name)) report("", "states." + name, "No transition leads here.");
    }
}

// Looks at what the controller alone can tell; what depends on the objects around an animator is
// left to CheckAnimator.
void CheckController(const AnimatorController& controller, const Report& report) {
    CheckWays(controller, report);
    CheckTransitions(controller, controller.transitions, "transitions", report);
    for (const auto& [name, state] : controller.states) {
        CheckTransitions(controller, state.transitions, "states." + name + ".transitions", report);
    }
}

// Tracks need their field, and events somebody who hears them.
void CheckAnimator(const Animator& animator, const Report& report) {
    // The animator must have a controller; the rule below tests that before it calls this.
    const SceneObject& object = animator.Owner();
    const auto tell = [&](const std::string& clip, const std::string& fault) {
        report(object.Path(), "Animator.controller", "Clip " + clip + ", " + fault);
    };
    for (const auto& [name, state] : animator.Controller()->states) {
        for (const AnimationTrack& track : state.tracks) {
            // Paths start at the animator's own object, so a controller that fits one template may
            // have faults in another.
            const AnimatedField field(object.Pose(), track.of, track.field);
            // A new list for each track: KeysFor keeps its reading only while the list is empty,
            // so an earlier track's faults would prevent that for the later ones.
            std::vector<std::string> faults;
            // The keys returned are dropped; only their faults matter here.
            if (field.Type()) track.KeysFor(*field.Type(), faults);
            else faults.push_back(field.Fault());
            for (const std::string& fault : faults) tell(name, "track " + track.of + " " + track.field + ": " + fault);
        }
        for (const AnimationEvent& event : state.events) {
            // The same search as in Animator::Call: components on the animator's own object count,
            // those on objects below it don't.
            const bool isHeard = std::ranges::any_of(object.Components(), [&](const Component* component) {
                return component->GetClass().FindMethod(event.call);
            });
            if (!isHeard) tell(name, "event " + event.call + ": nobody hears it.");
        }
    }
}

// False without a controller, so CheckListeners then reports each method that it finds.
bool Calls(const AnimatorController* controller, const std::string& method) {
    return controller && std::ranges::any_of(controller->states, [&](const auto& state) {
               return std::ranges::count(state.second.events, method, &AnimationEvent::call) > 0;
           });
}

// A component offers its methods to clips because it goes on only when a clip says that it is over.
void CheckListeners(const Animator& animator, const Report& report) {
    for (const Component* listener : animator.Owner().Components()) {
        // Methods are judged one by one: of two on the same component, one may be called and the
        // other reported. A call from the clip of a single state is enough.
        for (const Class* type = &listener->GetClass(); const Method& method : type->Methods()) {
            if (Calls(animator.Controller().get(), method.name)) continue;
            report(animator.Owner().Path(), "Animator.controller",
                   "No clip calls " + method.name + " of the " + type->Name() + ".");
        }
    }
}

// The initialiser adds the rule, so nothing has to call into this file by name. The constant only
// gives it a place to run.
[[maybe_unused]] const bool isAdded = ContentCheck::AddVitalRule([](const Asset& asset, const Report& report) {
    if (const auto* controller = dynamic_cast<const AnimatorController*>(&asset)) CheckController(*controller, report);
    // Fields and listeners exist only where an animator sits on an object, so that half of the
    // checks needs a template; other assets are done here.
    const auto* tree = dynamic_cast<const Template*>(&asset);
    if (!tree) return;
    for (const Animator* animator : tree->Root().GetAllBelow<Animator>(true)) {
        if (animator->Controller()) CheckAnimator(*animator, report);
        CheckListeners(*animator, report);
    }
});

}  // namespace

}  // namespace Engine
