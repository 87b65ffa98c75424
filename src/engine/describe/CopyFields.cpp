#include "engine/describe/CopyFields.h"

#include "engine/describe/Class.h"

namespace Engine {

void CopyFields(const Class& type, const void* from, void* to, const ValueAdjuster& adjust) {
    for (const Field& field : type.Fields()) {
        if (void* variable = field.In(to)) {
            field.type->copy(variable, field.In(from));
            if (adjust) adjust(*field.type, variable);
        } else {
            const std::shared_ptr<void> value = field.type->make();
            field.get(from, value.get());
            if (adjust) adjust(*field.type, value.get());
            field.set(to, value.get());
        }
    }
}

}  // namespace Engine
