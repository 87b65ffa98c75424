/*
 * Lists the parts of a value as names with a type and an address, so that a reader or writer can
 * handle classes, records, vectors, rotations and colours alike. Nothing is copied: the addresses
 * lead into the value itself, so it must outlive the list, and storing through them changes it.
 */
#include "framework/json/JSONMembers.h"

#include "framework/serialization/SerializeUtility.h"

using namespace Engine;

namespace Tambrel {

namespace {

template <class Number>
std::vector<JSONMember> NumberMembers(std::string_view letters, const std::vector<Number*>& numbers) {
    std::vector<JSONMember> members;
    // The names are views into string literals, so they stay valid after the return.
    for (size_t i = 0; i < numbers.size(); ++i)
        members.push_back({letters.substr(i, 1), ValueTypeOf<Number>(), numbers[i]});
    return members;
}

template <class Number>
std::vector<JSONMember> AxisMembers(void* vector, int count) {
    std::vector<Number*> axes;
    // The components lie one after another in memory. There are letters for four of them.
    for (int i = 0; i < count; ++i) axes.push_back(static_cast<Number*>(vector) + i);
    return NumberMembers("xyzw", axes);
}

}  // namespace

std::vector<JSONMember> JSONMembersOf(const Class& type, void* object) {
    std::vector<JSONMember> members;
    for (const Field* field : SerializeUtility::GetDeepFields(type)) {
        // A field that has no address in this object is left out.
        if (void* variable = field->In(object)) members.push_back({field->name, field->type, variable});
    }
    return members;
}

std::optional<std::vector<JSONMember>> JSONMembersOf(const ValueType& type, void* value) {
    if (type.kind == ValueKind::Record) return JSONMembersOf(type.record(), value);
    if (type.kind == ValueKind::Colour) {
        auto& colour = *static_cast<Colour*>(value);
        return NumberMembers<float>("rgba", {&colour.r, &colour.g, &colour.b, &colour.a});
    }
    if (type.kind != ValueKind::Vector) return std::nullopt;
    // A rotation is of the vector kind as well, so it is picked out first. Its numbers are taken
    // by name, which makes their order in memory irrelevant.
    if (type.isRotation) {
        auto& rotation = *static_cast<Quaternion*>(value);
        return NumberMembers<float>("xyzw", {&rotation.x, &rotation.y, &rotation.z, &rotation.w});
    }
    return type.isInteger ? AxisMembers<int>(value, type.numbers) : AxisMembers<float>(value, type.numbers);
}

}  // namespace Tambrel
