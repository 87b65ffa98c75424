#pragma once
#include "engine/describe/Class.h"

namespace Tambrel {

// A variable that LiteJson writes as a member of an object, and reads from one.
struct JSONMember {
    std::string_view name;
    const Engine::ValueType* type;
    void* variable;
};

// The fields of a class without its properties, its own before those of its bases.
std::vector<JSONMember> JSONMembersOf(const Engine::Class& type, void* object);
// The same for a record, or the numbers of a vector or colour; nothing for what isn't written as an object.
std::optional<std::vector<JSONMember>> JSONMembersOf(const Engine::ValueType& type, void* value);

}  // namespace Tambrel
