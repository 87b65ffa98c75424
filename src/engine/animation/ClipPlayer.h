#pragma once
#include "engine/animation/AnimatedField.h"
#include "engine/animation/AnimatorController.h"

namespace Engine {

// Plays the clip of one state on an animator's object: the poses, and which events are due.
class ClipPlayer {
public:
    // Frame times are sums of rounded numbers, so a moment counts as reached these seconds early.
    static constexpr double tolerance = 1e-5;

    ClipPlayer(std::shared_ptr<const AnimatorController> controller, const std::string& stateName,
               const Transform& root);

    const AnimatorState& State() const { return state; }
    const std::string& StateName() const { return name; }
    float Length() const { return length; }
    float NormalisedTime() const;  // 0 to 1; 1 for a clip without length
    double SecondsToEnd() const { return length - time; }

    void Advance(double seconds);
    void GoToEnd() { time = length; }
    void GoTo(double seconds) { time = seconds; }  // for those who keep the time and look after the events themselves
    // A share below 1 mixes the clip's values with those that were there when it began.
    void ShowPose(float share);
    // An event that the clip has passed, each once and in order; null when there is none.
    const AnimationEvent* DueEvent();
    void MarkEventHeard() { ++eventsHeard; }

private:
    struct Target {
        AnimatedField field;
        Ease ease;
        std::shared_ptr<const AnimationKeys> keys;
        std::shared_ptr<void> before, value;  // of the field's type
    };
    struct TimedEvent {
        float at;
        const AnimationEvent* event;
    };

    std::shared_ptr<const AnimatorController> controller;  // stays as long as its clip plays
    std::string name;
    const AnimatorState& state;
    float length;
    std::vector<Target> targets;
    std::vector<TimedEvent> events;  // in order of time
    double time = 0;
    int loops = 0;  // times that the end was passed
    int loopsHeard = 0;
    size_t eventsHeard = 0;  // of the loop that events are given out for
};

}  // namespace Engine
