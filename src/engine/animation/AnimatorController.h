#pragma once
#include "engine/animation/AnimationTrack.h"
#include "engine/animation/AnimatorCondition.h"
#include "engine/animation/AnimatorStateHook.h"

namespace Engine {

// A clip calls the described method of this name on every component of the animator's object.
struct AnimationEvent {
    static void Describe(Describer<AnimationEvent>& type);

    std::string call;
    std::optional<float> at;  // seconds; the clip's end unless told
};

struct AnimatorTransition {
    static void Describe(Describer<AnimatorTransition>& type);

    std::string to;
    AnimatorCondition when;  // without one it waits for the clip's end
    bool atEnd = false;      // waits for the end as well
    float blend = 0;         // seconds over which the poses flow into each other
};

// What an animator shows until it goes on: one clip.
struct AnimatorState {
    static void Describe(Describer<AnimatorState>& type);

    std::vector<AnimationTrack> tracks;
    std::vector<AnimationEvent> events;
    std::vector<AnimatorTransition> transitions;
    std::vector<std::shared_ptr<AnimatorStateHook>> hooks;
    bool loops = false;
    std::optional<float> length;  // seconds; up to the last key or event unless told

    float Length() const;
};

// What an animator can show, and when it goes from one state to another. The first state is where it begins.
//
//     class: AnimatorController
//     parameters: {Show: trigger, Hide: trigger, IsOpen: false, Level: 1}   # with the values they start with
//     transitions:                                    # from any state
//       - {to: Shown, when: Show}
//     states:
//       Hidden:
//         tracks:
//           - {of: Panel, field: active, keys: [[0, false]]}
//       Shown:
//         tracks:
//           - {of: Panel, field: active, keys: [[0, true]]}
//           - {of: Panel, field: scale, keys: [[0, 0], [0.2, 1.1], [0.3, 1]], ease: OutQuad}
//           - {of: Panel/Title, field: alpha, keys: [[0.1, 0], [0.3, 1]]}
//         events:
//           - {call: ShowEnded}                       # at the clip's end
//         transitions:
//           - {to: Hidden, when: Hide and not IsOpen, blend: 0.2}
class AnimatorController final : public DataAsset {
public:
    static void Describe(Describer<AnimatorController>& type);

    Dictionary<std::string, AnimatorParameter> parameters;
    Dictionary<std::string, AnimatorState> states;
    std::vector<AnimatorTransition> transitions;
};

}  // namespace Engine
