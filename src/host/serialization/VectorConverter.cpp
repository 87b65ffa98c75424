/*
 * Reads and writes the engine's float vectors as JSON objects, choosing the variable's type by its
 * descriptor and its count of numbers. The enable switches affect CanConvert alone.
 */
#include "host/serialization/VectorConverter.h"

#include "engine/json/Json.h"
#include "engine/json/ValueWriter.h"

using namespace Engine;

namespace Host {

namespace {

// Asks a fresh converter with everything enabled, since CanConvert of the current one may refuse a
// vector that is switched off.
bool IsFloatVector(const ValueType& type) { return VectorConverter().CanConvert(type); }

}  // namespace

bool VectorConverter::CanConvert(const ValueType& type) const {
    return (EnableVector2 && &type == ValueTypeOf<Vector2>()) || (EnableVector3 && &type == ValueTypeOf<Vector3>()) ||
           (EnableVector4 && &type == ValueTypeOf<Vector4>());
}

Json VectorConverter::WriteJson(const ValueType& type, const void* value) const {
    // WriteValue gets no converter callback here, so writing can't lead back to this method.
    return value && IsFloatVector(type) ? WriteValue(type, value) : Json();
}

void VectorConverter::ReadJson(const Json& json, const ValueType& type, void* value) const {
    if (!IsFloatVector(type)) throw InvalidCast("Only a vector can be read as one.");
    // Null passes on to FromJson and becomes zero; an array such as [1, 2] is refused.
    if (!json.is_object() && !json.is_null()) throw FormatError("A vector is an object with x and y.");
    if (type.numbers == 2) *static_cast<Vector2*>(value) = FromJson<Vector2>(json);
    else if (type.numbers == 3) *static_cast<Vector3*>(value) = FromJson<Vector3>(json);
    else *static_cast<Vector4*>(value) = FromJson<Vector4>(json);
}

}  // namespace Host
