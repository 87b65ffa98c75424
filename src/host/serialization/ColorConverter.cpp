/*
 * Writes and reads Colour and Color32 in one JSON form, with Colour as the step between, so either
 * type can read what the other wrote.
 */
#include "host/serialization/ColorConverter.h"

#include "engine/json/Json.h"
#include "framework/extensions/ColorExtension.h"

using namespace Engine;
using Tambrel::Color32;

namespace Host {

bool ColorConverter::CanConvert(const ValueType& type) const {
    return &type == ValueTypeOf<Colour>() || &type == ValueTypeOf<Color32>();
}

Json ColorConverter::WriteJson(const ValueType& type, const void* value) const {
    // Comes before the type test, so a null value gives a JSON null for whatever type.
    if (!value) return nullptr;
    if (!CanConvert(type)) throw InvalidCast("Only a colour can be written as one.");
    // CanConvert has left just two types, so what isn't a Colour must be a Color32 and the cast
    // below holds.
    if (type.kind == ValueKind::Colour) return ToJson(*static_cast<const Colour*>(value));
    const auto [r, g, b, a] = *static_cast<const Color32*>(value);
    return ToJson(Colour::FromBytes(r, g, b, a));
}

void ColorConverter::ReadJson(const Json& json, const ValueType& type, void* value) const {
    if (!CanConvert(type)) throw InvalidCast("Only a colour can be read as one.");
    if (!json.is_object() && !json.is_null()) throw FormatError("A colour is an object with a, r, g and b.");
    // The target is assigned only after the conversion, so an error here leaves it unchanged.
    const auto colour = FromJson<Colour>(json);
    const auto [r, g, b, a] = colour.ToBytes();
    if (type.kind == ValueKind::Colour) *static_cast<Colour*>(value) = colour;
    else *static_cast<Color32*>(value) = {r, g, b, a};
}

}  // namespace Host
