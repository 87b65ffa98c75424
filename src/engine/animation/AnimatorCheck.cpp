// What only shows when a clip plays, found when content is checked.
#include "engine/animation/AnimatedField.h"
#include "engine/animation/Animator.h"
#include "engine/resources/ContentCheck.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>

namespace Engine {

namespace {

using Report = ContentCheck::Report;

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

void CheckController(const AnimatorController& controller, const Report& report) {
    CheckTransitions(controller, controller.transitions, "transitions", report);
    for (const auto& [name, state] : controller.states) {
        CheckTransitions(controller, state.transitions, "states." + name + ".transitions", report);
    }
}

// Tracks need their field, and events somebody who hears them.
void CheckAnimator(const Animator& animator, const Report& report) {
    const SceneObject& object = animator.Owner();
    const auto tell = [&](const std::string& clip, const std::string& fault) {
        report(object.Path(), "Animator.controller", "Clip " + clip + ", " + fault);
    };
    for (const auto& [name, state] : animator.Controller()->states) {
        for (const AnimationTrack& track : state.tracks) {
            const AnimatedField field(object.Pose(), track.of, track.field);
            std::vector<std::string> faults;
            if (field.Type()) track.KeysFor(*field.Type(), faults);
            else faults.push_back(field.Fault());
            for (const std::string& fault : faults) tell(name, "track " + track.of + " " + track.field + ": " + fault);
        }
        for (const AnimationEvent& event : state.events) {
            const bool isHeard = std::ranges::any_of(object.Components(), [&](const Component* component) {
                return component->GetClass().FindMethod(event.call);
            });
            if (!isHeard) tell(name, "event " + event.call + ": nobody hears it.");
        }
    }
}

[[maybe_unused]] const bool isAdded = ContentCheck::AddRule([](const Asset& asset, const Report& report) {
    if (const auto* controller = dynamic_cast<const AnimatorController*>(&asset)) CheckController(*controller, report);
    const auto* tree = dynamic_cast<const Template*>(&asset);
    if (!tree) return;
    for (const Animator* animator : tree->Root().GetAllBelow<Animator>(true)) {
        if (animator->Controller()) CheckAnimator(*animator, report);
    }
});

}  // namespace

}  // namespace Engine
