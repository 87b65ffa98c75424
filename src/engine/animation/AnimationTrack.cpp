/*
 * Turns a track's JSON list into sorted, typed keys and works out the value at a time between
 * them. SetKeys keeps the raw list and its duration, because the value type is known only once a
 * field has been found. KeysFor then reads the list for that type and keeps the result for the
 * next caller. AnimationKeys::Read mixes neighbouring keys, with the same mixers that MixValues
 * offers for two loose values.
 */
#include "engine/animation/AnimationTrack.h"

#include "engine/json/Json.h"
#include "engine/json/ValueReader.h"
#include "engine/maths/Rotation.h"
#include "engine/tweens/TweenMotion.h"

#include <algorithm>

namespace Engine {

namespace {

template <class T>
void Mix(void* value, const void* from, const void* to, float share) {
    *static_cast<T*>(value) = Between(*static_cast<const T*>(from), *static_cast<const T*>(to), share);
}

using Mixer = void (*)(void* value, const void* from, const void* to, float share);

// Null when values of this type can't be mixed.
Mixer MixerFor(const ValueType& type) {
    static const std::pair<const ValueType*, Mixer> mixers[] = {
        {ValueTypeOf<float>(), &Mix<float>},
        {ValueTypeOf<double>(), &Mix<double>},
        {ValueTypeOf<int>(), &Mix<int>},
        {ValueTypeOf<int64_t>(), &Mix<int64_t>},
        {ValueTypeOf<Vector2>(), &Mix<Vector2>},
        {ValueTypeOf<Vector3>(), &Mix<Vector3>},
        {ValueTypeOf<Vector4>(), &Mix<Vector4>},
        {ValueTypeOf<Colour>(), &Mix<Colour>},
        {ValueTypeOf<Quaternion>(),
         [](void* value, const void* from, const void* to, float share) {
             *static_cast<Quaternion*>(value) =
                 Slerp(*static_cast<const Quaternion*>(from), *static_cast<const Quaternion*>(to), share);
         }},
    };
    // Compares addresses, not contents: a type is known by its one ValueType object.
    const auto found = std::ranges::find(mixers, &type, &std::pair<const ValueType*, Mixer>::first);
    return found == std::end(mixers) ? nullptr : found->second;
}

}  // namespace

void MixValues(const ValueType& type, void* value, const void* from, const void* to, float share) {
    if (const Mixer mix = MixerFor(type)) mix(value, from, to, share);
    else type.copy(value, to);
}

// Rotations are read as three angles, since a Quaternion can't tell two whole turns from none. A
// bad entry adds its fault and is left out, while the good ones stay usable.
AnimationKeys::AnimationKeys(const ValueType& fieldType, const Json& json, std::vector<std::string>& faults)
    : fieldType(fieldType), keyType(fieldType.isRotation ? *ValueTypeOf<Vector3>() : fieldType) {
    if (!json.is_array()) faults.emplace_back("A list of [time, value] is wanted.");
    for (const Json& entry : json) {
        if (!entry.is_array() || entry.size() != 2) {
            faults.emplace_back(PrintJson(entry).append(" is no [time, value]."));
            continue;
        }
        ValueReader reader;
        Key key{0, keyType.make()};
        if (reader.ReadValue(*ValueTypeOf<float>(), &key.time, entry[0]) &&
            reader.ReadValue(keyType, key.value.get(), entry[1])) {
            keys.push_back(std::move(key));
        }
        for (const ValueReader::Problem& problem : reader.TakeProblems()) faults.push_back(problem.message);
    }
    // Read searches by time and needs this order. As the sort is stable, of two keys at the same
    // time the later one in the list counts from then on.
    std::ranges::stable_sort(keys, {}, &Key::time);
}

// Needs at least one key; see IsEmpty. With keys at 1 and 3 seconds, time 1.5 gives (1.5 - 1) / (3
// - 1) = 0.25 before easing. Before the first key and after the last, `from` and `to` are the same
// key, whose value is copied. Otherwise `to` lies after `time` and `from` doesn't, so the divisor
// is above 0.
void AnimationKeys::Read(float time, Ease ease, void* fieldValue) const {
    const auto next = std::ranges::upper_bound(keys, time, {}, &Key::time);
    const Key& from = next == keys.begin() ? *next : *std::prev(next);
    const Key& to = next == keys.end() ? keys.back() : *next;

    Vector3 angles;
    void* value = fieldType.isRotation ? &angles : fieldValue;
    const Mixer mix = &from == &to ? nullptr : MixerFor(keyType);
    if (mix) mix(value, from.value.get(), to.value.get(), EaseAt(ease, (time - from.time) / (to.time - from.time)));
    else keyType.copy(value, from.value.get());
    if (fieldType.isRotation) *static_cast<Quaternion*>(fieldValue) = FromAngles(angles);
}

void AnimationTrack::Describe(Describer<AnimationTrack>& type) {
    ENGINE_FIELDS(AnimationTrack, of, field);
    type.Property<Json>(
        "keys", [](const AnimationTrack& track) { return track.keys ? *track.keys : Json::array(); },
        &AnimationTrack::SetKeys);
    ENGINE_FIELDS(AnimationTrack, ease);
}

void AnimationTrack::SetKeys(const Json& newKeys) {
    keys = std::make_shared<const Json>(newKeys);
    // Without this KeysFor would go on giving out the keys of the old list.
    readFor = nullptr;
    duration = 0;
    for (const Json& entry : newKeys) {
        float time = 0;
        // Problems are dropped here, since KeysFor reports them.
        if (entry.is_array() && !entry.empty()) ValueReader().ReadValue(*ValueTypeOf<float>(), &time, entry[0]);
        duration = std::max(duration, time);
    }
}

std::shared_ptr<const AnimationKeys> AnimationTrack::KeysFor(const ValueType& fieldType,
                                                             std::vector<std::string>& faults) const {
    if (readFor == &fieldType) return read;
    const auto keysForField = std::make_shared<const AnimationKeys>(fieldType, keys ? *keys : Json::array(), faults);
    // Only a reading without faults is kept, so that bad keys are reported to the next caller too.
    // Faults that were in the list before the call also prevent it.
    if (faults.empty()) readFor = &fieldType, read = keysForField;
    return keysForField;
}

}  // namespace Engine
