#pragma once
#include "engine/describe/Class.h"
#include "engine/json/JsonForward.h"
#include "engine/tweens/Ease.h"

namespace Engine {

// The values of one track, read for the field that it changes. Numbers, vectors and colours flow from one to the next;
// rotations by their angles, so that a key of 720 is two whole turns. Everything else changes at its key.
class AnimationKeys {
public:
    // What is wrong with the keys goes to `faults`.
    AnimationKeys(const ValueType& fieldType, const Json& keys, std::vector<std::string>& faults);

    bool IsEmpty() const { return keys.empty(); }
    void Read(float time, Ease ease, void* fieldValue) const;

private:
    struct Key {
        float time = 0;
        std::shared_ptr<void> value;
    };
    const ValueType& fieldType;
    const ValueType& keyType;
    std::vector<Key> keys;
};

// Sets `value` between two others where its type allows that; otherwise `to` counts from the start.
void MixValues(const ValueType& type, void* value, const void* from, const void* to, float share);

// How a clip changes one field: a list of [time, value].
struct AnimationTrack {
    static void Describe(Describer<AnimationTrack>& type);

    std::string of;               // the object's path below the animator's; empty for its own
    std::string field;            // see AnimatedField
    Ease ease = Ease::InOutSine;  // from each key to the next

    float Duration() const { return duration; }  // up to the last key
    std::shared_ptr<const AnimationKeys> KeysFor(const ValueType& fieldType, std::vector<std::string>& faults) const;

private:
    void SetKeys(const Json& newKeys);

    std::shared_ptr<const Json> keys;
    float duration = 0;
    mutable const ValueType* readFor = nullptr;  // nearly always the same for everyone who plays the clip
    mutable std::shared_ptr<const AnimationKeys> read;
};

}  // namespace Engine
