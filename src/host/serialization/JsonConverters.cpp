/*
 * Turns colours and vectors into JSON objects and back through untyped pointers. The type
 * descriptor that comes with a pointer decides the cast, so it has to describe the variable really
 * pointed to. Both ReadJson methods check the type, then the form of the JSON, and assign only
 * once parsing is done, so an error leaves the variable untouched.
 */
#include "host/serialization/JsonConverters.h"

#include "engine/json/Json.h"
#include "engine/json/ValueWriter.h"
#include "framework/extensions/ColorExtension.h"

using namespace Engine;

using Tambrel::Color32;

namespace Host {

// Descriptors are compared by address: a type counts as a colour only if it is the very object
// that ValueTypeOf returns.
bool ColorConverter::CanConvert(const ValueType& type) const {
    return &type == ValueTypeOf<Colour>() || &type == ValueTypeOf<Color32>();
}

Json ColorConverter::WriteJson(const ValueType& type, const void* value) const {
    // Tested before the type, so a null pointer gives null even for a type that isn't a colour.
    if (!value) return nullptr;
    if (!CanConvert(type)) throw InvalidCast("Only a colour can be written as one.");
    if (type.kind == ValueKind::Colour) return ToJson(*static_cast<const Colour*>(value));
    const auto [r, g, b, a] = *static_cast<const Color32*>(value);
    // The bytes go through a Colour so that both types share one form: a channel of 255 is written
    // as 1.
    return ToJson(Colour::FromBytes(r, g, b, a));
}

void ColorConverter::ReadJson(const Json& json, const ValueType& type, void* value) const {
    if (!CanConvert(type)) throw InvalidCast("Only a colour can be read as one.");
    if (!json.is_object() && !json.is_null()) throw FormatError("A colour is an object with a, r, g and b.");
    const auto colour = FromJson<Colour>(json);
    const auto [r, g, b, a] = colour.ToBytes();
    if (type.kind == ValueKind::Colour) *static_cast<Colour*>(value) = colour;
    else *static_cast<Color32*>(value) = {r, g, b, a};
}

namespace {

// A default converter has all three switches on, so this accepts every vector type, whatever the
// calling converter has enabled.
bool IsFloatVector(const ValueType& type) { return VectorConverter().CanConvert(type); }

}  // namespace

bool VectorConverter::CanConvert(const ValueType& type) const {
    // The switches count only here, where serializers choose a converter. With (true, false,
    // false) a Vector3 isn't claimed, yet a direct call of WriteJson or ReadJson still handles it.
    return (EnableVector2 && &type == ValueTypeOf<Vector2>()) || (EnableVector3 && &type == ValueTypeOf<Vector3>()) ||
           (EnableVector4 && &type == ValueTypeOf<Vector4>());
}

Json VectorConverter::WriteJson(const ValueType& type, const void* value) const {
    return value && IsFloatVector(type) ? WriteValue(type, value) : Json();
}

void VectorConverter::ReadJson(const Json& json, const ValueType& type, void* value) const {
    if (!IsFloatVector(type)) throw InvalidCast("Only a vector can be read as one.");
    if (!json.is_object() && !json.is_null()) throw FormatError("A vector is an object with x and y.");
    // The check above leaves three types, so what has neither 2 nor 3 numbers is a Vector4.
    if (type.numbers == 2) *static_cast<Vector2*>(value) = FromJson<Vector2>(json);
    else if (type.numbers == 3) *static_cast<Vector3*>(value) = FromJson<Vector3>(json);
    else *static_cast<Vector4*>(value) = FromJson<Vector4>(json);
}

}  // namespace Host
