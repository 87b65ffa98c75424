#include "engine/describe/CopyFields.h"

#include "engine/describe/Class.h"

#include <cstddef>

namespace Engine {

void CopyFields(const Class& type, const void* from, void* to, const ValueAdjuster& adjust) {
    for (const Field& field : type.Fields()) {
        if (void* variable = field.In(to)) {
            field.type->copy(variable, field.In(from));
            if (adjust) adjust(*field.type, variable);
        } else if (field.type->kind == ValueKind::Vector) {  // every pose has several, and they need no memory
            alignas(16) std::byte value[sizeof(Vector4)];
            field.get(from, value);
            if (adjust) adjust(*field.type, value);
            field.set(to, value);
        } else {
            const std::shared_ptr<void> value = field.type->make();
            field.get(from, value.get());
            if (adjust) adjust(*field.type, value.get());
            field.set(to, value.get());
        }
    }
}

}  // namespace Engine
