#include "framework/serialization/FieldAttributes.h"

using namespace Engine;

namespace Tambrel {

const std::any* FieldAttributes::Find(const Class& type, std::string_view field, std::type_index attributeType) {
    if (const auto* mark = type.FindMark<FieldAttributes>()) {
        for (const auto& [name, attribute] : mark->attributes) {
            if (name == field && attributeType == attribute.type()) return &attribute;
        }
    }
    for (const Class* base : type.Bases()) {
        if (const std::any* inherited = Find(*base, field, attributeType)) return inherited;
    }
    return nullptr;
}

}  // namespace Tambrel
