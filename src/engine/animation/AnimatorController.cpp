/*
 * Lists the fields of a controller and its parts for the class descriptions, and works out how
 * long a state lasts.
 */
#include "engine/animation/AnimatorController.h"

#include <algorithm>

namespace Engine {

void AnimationEvent::Describe(Describer<AnimationEvent>& type) { ENGINE_FIELDS(AnimationEvent, call, at); }

void AnimatorTransition::Describe(Describer<AnimatorTransition>& type) {
    ENGINE_FIELDS(AnimatorTransition, to, when, atEnd, blend);
}

void AnimatorState::Describe(Describer<AnimatorState>& type) {
    ENGINE_FIELDS(AnimatorState, tracks, events, transitions, hooks, loops, length);
}

void AnimatorController::Describe(Describer<AnimatorController>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(AnimatorController, parameters, states, transitions);
}
ENGINE_REGISTER(AnimatorController);

// A given length wins, even over longer tracks. Otherwise keys up to 1.2 seconds and an event at
// 1.5 give 1.5; an event without a time adds nothing.
float AnimatorState::Length() const {
    if (length) return *length;
    float last = 0;
    for (const AnimationTrack& track : tracks) last = std::max(last, track.Duration());
    for (const AnimationEvent& event : events) last = std::max(last, event.at.value_or(0));
    return last;
}

}  // namespace Engine
