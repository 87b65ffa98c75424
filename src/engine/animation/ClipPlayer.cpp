#include "engine/animation/ClipPlayer.h"

#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>
#include <cmath>

namespace Engine {

ClipPlayer::ClipPlayer(std::shared_ptr<const AnimatorController> given, const std::string& stateName,
                       const Transform& root)
    : controller(std::move(given)), name(stateName), state(controller->states.At(name)), length(state.Length()) {
    for (const AnimationTrack& track : state.tracks) {
        AnimatedField field(root, track.of, track.field);
        std::vector<std::string> faults;
        if (!field.Type()) {
            faults.push_back(field.Fault());
        } else if (auto keys = track.KeysFor(*field.Type(), faults); !keys->IsEmpty()) {
            Target target{field, track.ease, std::move(keys), field.Type()->make(), field.Type()->make()};
            field.Read(target.before.get());
            targets.push_back(std::move(target));
        }
        for (const std::string& fault : faults) {
            Log::Warning("Clip " + name + ", track " + track.of + " " + track.field + ": " + fault, &root);
        }
    }
    for (const AnimationEvent& event : state.events) events.push_back({event.at.value_or(length), &event});
    std::ranges::stable_sort(events, {}, &TimedEvent::at);
}

float ClipPlayer::NormalisedTime() const { return length > 0 ? static_cast<float>(std::min(time / length, 1.0)) : 1; }

void ClipPlayer::Advance(double seconds) {
    time += seconds;
    if (time < length - tolerance) return;
    if (!state.loops || length <= tolerance) {
        time = length;
        return;
    }
    const double passed = std::floor((time + tolerance) / length);
    loops += static_cast<int>(passed);
    time = std::max(time - passed * length, 0.0);
}

void ClipPlayer::ShowPose(float share) {
    for (Target& target : targets) {
        if (!target.field.IsThere()) continue;
        void* value = target.value.get();
        target.keys->Read(static_cast<float>(time), target.ease, value);
        if (share < 1) MixValues(*target.field.Type(), value, target.before.get(), value, share);
        target.field.Write(value);
    }
}

const AnimationEvent* ClipPlayer::DueEvent() {
    for (; loopsHeard < loops; ++loopsHeard, eventsHeard = 0) {
        if (eventsHeard < events.size()) return events[eventsHeard].event;
    }
    const bool isDue = eventsHeard < events.size() && events[eventsHeard].at <= time + tolerance;
    return isDue ? events[eventsHeard].event : nullptr;
}

}  // namespace Engine
