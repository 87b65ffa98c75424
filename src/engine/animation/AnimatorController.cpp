#include "engine/animation/AnimatorController.h"

#include <algorithm>

namespace Engine {

void AnimationEvent::Describe(Describer<AnimationEvent>& type) {
    type.Field("call", &AnimationEvent::call);
    type.Field("at", &AnimationEvent::at);
}

void AnimatorTransition::Describe(Describer<AnimatorTransition>& type) {
    type.Field("to", &AnimatorTransition::to);
    type.Field("when", &AnimatorTransition::when);
    type.Field("atEnd", &AnimatorTransition::atEnd);
    type.Field("blend", &AnimatorTransition::blend);
}

void AnimatorState::Describe(Describer<AnimatorState>& type) {
    type.Field("tracks", &AnimatorState::tracks);
    type.Field("events", &AnimatorState::events);
    type.Field("transitions", &AnimatorState::transitions);
    type.Field("hooks", &AnimatorState::hooks);
    type.Field("loops", &AnimatorState::loops);
    type.Field("length", &AnimatorState::length);
}

void AnimatorController::Describe(Describer<AnimatorController>& type) {
    type.Base<DataAsset>();
    type.Field("parameters", &AnimatorController::parameters);
    type.Field("states", &AnimatorController::states);
    type.Field("transitions", &AnimatorController::transitions);
}
ENGINE_REGISTER(AnimatorController);

float AnimatorState::Length() const {
    if (length) return *length;
    float last = 0;
    for (const AnimationTrack& track : tracks) last = std::max(last, track.Duration());
    for (const AnimationEvent& event : events) last = std::max(last, event.at.value_or(0));
    return last;
}

}  // namespace Engine
