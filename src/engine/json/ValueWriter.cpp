/*
 * Turns described values in memory into Json by following their type descriptions. WriteValue
 * chooses a form by the type's kind, and WriteFields goes through the fields of a class; the two
 * call each other, so nested records, lists and dictionaries unfold recursively. Helpers write the
 * larger leaf kinds, and FromFloat gives float numbers their short form. No state is kept between
 * calls: the style goes down as an argument, and the values themselves are only read.
 */
#include "engine/json/ValueWriter.h"

#include "engine/core/Text.h"
#include "engine/json/JsonBuilder.h"
#include "engine/resources/Asset.h"

#include <cmath>
#include <cstring>

namespace Engine {

namespace {

// Copies the value's own bytes into the low end of a zeroed 64-bit number, so one path serves each
// width up to 8 bytes. A larger type.size would write past `bits`.
Json WriteInteger(const ValueType& type, const void* value) {
    uint64_t bits = 0;
    std::memcpy(&bits, value, type.size);  // phones and desktops are little-endian
    if (!type.isSigned) return bits;
    const int unused = 64 - static_cast<int>(type.size) * 8;
    // Moves the value's sign bit to the top and back, which fills the upper bits with it. A
    // one-byte -2 is 0xFE: 56 bits to the left and 56 back give -2, where the plain bits would
    // read 254.
    return static_cast<int64_t>(bits << unused) >> unused;
}

Json WriteEnumeration(const Enumeration& kind, int64_t number, const JsonStyle& style) {
    return style.hasEnumerationNumbers ? Json(number) : Json(kind.NameOf(number));
}

Json WriteVector(const ValueType& type, const void* value) {
    // Rotations go out as their four numbers rather than as angles, so nothing has to be
    // converted.
    if (type.isRotation) {
        const auto& rotation = *static_cast<const Quaternion*>(value);
        return {{"x", FromFloat(rotation.x)},
                {"y", FromFloat(rotation.y)},
                {"z", FromFloat(rotation.z)},
                {"w", FromFloat(rotation.w)}};
    }
    Json json = Json::object();
    // The letters allow for at most four numbers, which must lie next to each other in memory as
    // int or float.
    for (int i = 0; i < type.numbers; ++i) {
        json[std::string(1, "xyzw"[i])] =
            type.isInteger ? Json(static_cast<const int*>(value)[i]) : FromFloat(static_cast<const float*>(value)[i]);
    }
    return json;
}

Json WriteColour(const Colour& colour) {
    return {
        {"a", FromFloat(colour.a)}, {"r", FromFloat(colour.r)}, {"g", FromFloat(colour.g)}, {"b", FromFloat(colour.b)}};
}

Json WriteCurve(const Curve& curve) {
    Json keys = Json::array();
    for (const Curve::Key& key : curve.Keys()) {
        Json numbers = {FromFloat(key.time), FromFloat(key.value), FromFloat(key.inTangent), FromFloat(key.outTangent)};
        // A key has four numbers, or seven when it is weighted: both weights follow the slopes,
        // and the weight mode comes last as a number. The count alone tells the two forms apart.
        if (key.weights != Curve::Weights::None) {
            numbers.push_back(FromFloat(key.inWeight));
            numbers.push_back(FromFloat(key.outWeight));
            numbers.push_back(static_cast<int>(key.weights));
        }
        keys.push_back(std::move(numbers));
    }
    return keys;
}

Json WriteGradient(const Gradient& gradient) {
    // Colours and alphas stay separate lists because each has key times of its own.
    Json colours = Json::array(), alphas = Json::array();
    for (const auto& key : gradient.Colours()) colours.push_back({FromFloat(key.time), WriteColour(key.colour)});
    for (const auto& key : gradient.Alphas()) alphas.push_back({FromFloat(key.time), FromFloat(key.alpha)});
    const bool isFixed = gradient.BlendMode() == Gradient::Mode::Fixed;
    return {{"colours", colours}, {"alphas", alphas}, {"mode", isFixed ? "Fixed" : "Blend"}};
}

Json WriteAsset(const std::shared_ptr<Object>& object, const Class& wanted, const JsonStyle& style) {
    const auto* asset = dynamic_cast<const Asset*>(object.get());
    if (!asset) return nullptr;
    // An asset with a path is written as that path alone; only one without a path has its fields
    // written out in place.
    if (!asset->Path().empty()) return asset->Path();
    // The object's real class is looked up, since the field may be declared with a base class;
    // `wanted` stands in when that class isn't described.
    const Class* type = Class::FindByType(typeid(*asset));
    if (!type) type = &wanted;
    Json json = {{"class", type->Name()}};
    // The cast to void gives the address of the whole object, which can differ from that of its
    // Asset part when there are several bases. Field access has to start from the address that
    // belongs to the class found above.
    json.update(WriteFields(*type, dynamic_cast<const void*>(asset), style));
    return json;
}

}  // namespace

// Widening 0.1f directly would give 0.10000000149011612; going through the text "0.1" gives 0.1.
// ParseNumber has to accept whatever ToText makes of a finite number, as its result is used
// unchecked.
Json FromFloat(float number) {
    // The 64-bit number with the same shortest text. Those without a value have no place in JSON but as texts.
    return std::isfinite(number) ? Json(*ParseNumber(ToText(number))) : Json(ToText(number));
}

Json WriteFields(const Class& type, const void* object, const JsonStyle& style, const OwnFormWriter& writeOwnForm) {
    Json members = Json::object();
    for (const Field& field : type.Fields()) {
        // A field without a variable to point to is fetched through its getter into a fresh value
        // of its type, which must live until WriteValue has read it.
        if (const void* variable = field.In(object)) {
            members[field.name] = WriteValue(*field.type, variable, style, writeOwnForm);
        } else {
            const std::shared_ptr<void> value = field.type->make();
            field.get(object, value.get());
            members[field.name] = WriteValue(*field.type, value.get(), style, writeOwnForm);
        }
    }
    return members;
}

Json WriteValue(const ValueType& type, const void* value, const JsonStyle& style, const OwnFormWriter& writeOwnForm) {
    // The check for an empty function comes first, because calling one would throw. When the hook
    // returns false, whatever it put into `own` is dropped.
    if (Json own; writeOwnForm && writeOwnForm(type, value, own)) return own;
    auto* variable = const_cast<void*>(value);  // `at` serves readers as well
    switch (type.kind) {
        case ValueKind::Bool: return *static_cast<const bool*>(value);
        case ValueKind::Integer: return WriteInteger(type, value);
        case ValueKind::Real: {
            // A double is already the 64-bit number that JSON gets, so it skips the detour through
            // text.
            if (type.size == sizeof(float)) return FromFloat(*static_cast<const float*>(value));
            const double number = *static_cast<const double*>(value);
            return std::isfinite(number) ? Json(number) : Json(ToText(number));
        }
        case ValueKind::Text: return *static_cast<const std::string*>(value);
        case ValueKind::Enumeration: return WriteEnumeration(type.enumeration(), type.enumeration().Read(value), style);
        case ValueKind::AnyEnumeration: {
            const auto& any = *static_cast<const AnyEnum*>(value);
            // Without a kind there is no name to write, so the value becomes null.
            return any.kind ? Json(any.kind->NameInContent() + "." + any.Name()) : Json();
        }
        case ValueKind::Vector: return WriteVector(type, value);
        case ValueKind::Colour: return WriteColour(*static_cast<const Colour*>(value));
        case ValueKind::Curve: return WriteCurve(*static_cast<const Curve*>(value));
        case ValueKind::Gradient: return WriteGradient(*static_cast<const Gradient*>(value));
        case ValueKind::WrittenAsText: return type.toText(value);
        case ValueKind::Json: return *static_cast<const Json*>(value);
        case ValueKind::Reference: {
            const Object* object = type.getObject(value);
            return object ? Json(object->DescribeForLog()) : Json();
        }
        case ValueKind::Asset: return WriteAsset(type.getAsset(value), type.record(), style);
        case ValueKind::Record: return WriteFields(type.record(), value, style, writeOwnForm);
        case ValueKind::Optional:
            // An optional counts as a list of none or one: a count of 0 gives null, otherwise the
            // element at 0 is written.
            return type.count(value) ? WriteValue(*type.element(), type.at(variable, 0), style, writeOwnForm) : Json();
        case ValueKind::List: {
            Json list = Json::array();
            for (size_t i = 0; i < type.count(value); ++i) {
                list.push_back(WriteValue(*type.element(), type.at(variable, i), style, writeOwnForm));
            }
            return list;
        }
        case ValueKind::Dictionary: {
            JsonMembers members;
            for (size_t i = 0; i < type.count(value); ++i) {
                // Keys go through WriteValue too, but JSON needs texts as names, so other keys are
                // printed: the number 5 becomes "5". Keys that end up with the same text share one
                // member, and the later entry stays.
                const Json key = WriteValue(*type.key(), type.keyAt(value, i), style, writeOwnForm);
                members[key.is_string() ? key.get<std::string>() : PrintJson(key)] =
                    WriteValue(*type.element(), type.at(variable, i), style, writeOwnForm);
            }
            return ObjectOf(std::move(members));
        }
    }
    return nullptr;
}

}  // namespace Engine
