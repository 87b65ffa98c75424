/*
 * Turns dates, curves and curve keys into JSON members and back. The caller passes a pointer whose
 * type it has already matched, as Serialize casts it unchecked. Reading goes through two helpers
 * that look a member up by name and throw when it can't be used, so a converter returns a complete
 * value or none. The curve converter hands each of its keys to the key converter when it reads.
 */
#include "framework/json/JSONConverters.h"

#include "engine/core/Text.h"

using namespace Engine;

namespace Tambrel {

namespace {

template <class T>
const T& RequiredMember(const JSONValue::Members& members, const std::string& name) {
    // A missing member and one of another type end in the same error. The reference points into
    // `members` and is good only as long as they are.
    const JSONValue* member = members.Find(name);
    if (const T* value = member ? member->As<T>() : nullptr) return *value;
    throw FormatError("The member " + name + " is missing or of another kind.");
}

// The endless slope of a step stands as a text.
float NumberMember(const JSONValue::Members& members, const std::string& name) {
    if (const JSONValue* member = members.Find(name)) {
        // JSONParser makes an int of a number without a point, so a tangent written as 2 arrives
        // as one and not as a float.
        if (const auto* whole = member->As<int>()) return static_cast<float>(*whole);
        if (const auto* text = member->As<std::string>()) {
            // The infinities are compared with the very texts that ToText gives for them, before
            // the text is tried as an ordinary number.
            if (*text == ToText(INFINITY)) return INFINITY;
            if (*text == ToText(-INFINITY)) return -INFINITY;
            if (const auto number = ParseNumber(*text)) return static_cast<float>(*number);
        }
    }
    // Takes a float; a text that was no number ends here too, and throws.
    return RequiredMember<float>(members, name);
}

}  // namespace

bool JSONDateTimeConverter::IsCanBeDeserialized(const ValueType& type) const {
    // Types are told apart by the address of their description, not by its content.
    return &type == ValueTypeOf<DateTime>();
}

JSONValue::Members JSONDateTimeConverter::Serialize(const void* value) const {
    // Going through Unix seconds drops the fraction of a second.
    const DateTime inWholeSeconds = DateTime::FromUnixSeconds(static_cast<const DateTime*>(value)->ToUnixSeconds());
    return {{TypeMember, {std::string("DateTime")}}, {"iso", {inWholeSeconds.ToText()}}};
}

JSONValue JSONDateTimeConverter::Deserialize(const JSONValue::Members& members) const {
    const auto& text = RequiredMember<std::string>(members, "iso");
    if (const std::optional<DateTime> date = DateTime::Parse(text)) return {*date};
    throw FormatError(text + " is no date.");
}

bool JSONAnimationCurveConverter::IsCanBeDeserialized(const ValueType& type) const {
    return &type == ValueTypeOf<Curve>();
}

JSONValue::Members JSONAnimationCurveConverter::Serialize(const void* value) const {
    JSONValue::Array keys;
    // A key is put in as a Curve::Key and not yet as members; JSONKeyFrameConverter gives it that
    // form.
    for (const Curve::Key& key : static_cast<const Curve*>(value)->Keys()) keys.push_back({key});
    return {{TypeMember, {std::string("AnimationCurve")}}, {"keys", {std::move(keys)}}};
}

JSONValue JSONAnimationCurveConverter::Deserialize(const JSONValue::Members& members) const {
    std::vector<Curve::Key> keys;
    // An empty array is allowed and gives a curve without keys.
    for (const JSONValue& key : RequiredMember<JSONValue::Array>(members, "keys")) {
        // A key has no "__type", so the parser has left it as plain members.
        const auto* keyMembers = key.As<JSONValue::Members>();
        if (!keyMembers) throw FormatError("A key of a curve is no object.");
        // The get can't fail: the key converter returns a Curve::Key or throws.
        keys.push_back(std::get<Curve::Key>(JSONKeyFrameConverter().Deserialize(*keyMembers).held));
    }
    return {Curve(std::move(keys))};
}

bool JSONKeyFrameConverter::IsCanBeDeserialized(const ValueType& type) const {
    return &type == ValueTypeOf<Curve::Key>();
}

JSONValue::Members JSONKeyFrameConverter::Serialize(const void* value) const {
    const auto& key = *static_cast<const Curve::Key*>(value);
    return {{"inTangent", {key.inTangent}},
            {"outTangent", {key.outTangent}},
            {"inWeight", {key.inWeight}},
            {"outWeight", {key.outWeight}},
            {"weightedMode", {static_cast<int>(key.weights)}},
            {"time", {key.time}},
            {"value", {key.value}}};
}

JSONValue JSONKeyFrameConverter::Deserialize(const JSONValue::Members& members) const {
    const float mode = NumberMember(members, "weightedMode");
    // The check comes before the cast, as a float outside the range of int must not be cast. Being
    // negated, it turns away NaN too. A fraction is then cut off.
    if (!(mode >= 0 && mode <= static_cast<float>(Curve::Weights::Both))) throw FormatError("No such weightedMode.");
    return {Curve::Key{.time = NumberMember(members, "time"),
                       .value = NumberMember(members, "value"),
                       .inTangent = NumberMember(members, "inTangent"),
                       .outTangent = NumberMember(members, "outTangent"),
                       .inWeight = NumberMember(members, "inWeight"),
                       .outWeight = NumberMember(members, "outWeight"),
                       .weights = static_cast<Curve::Weights>(static_cast<int>(mode))}};
}

}  // namespace Tambrel
