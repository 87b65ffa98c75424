#pragma once
#include "engine/describe/Class.h"

#include <atomic>

namespace Tambrel {

// The writer of LiteJson: no white space, nothing but ASCII, and no member for a field without a value.
class JSONSerializer {
public:
    // Names instead of numbers, for the next call only.
    static inline std::atomic<bool> SerializeEnumAsString = false;

    template <class T>
    static std::string Serialize(const T& value) {
        if constexpr (std::is_null_pointer_v<T>) return Serialize(std::optional<int>());
        else if constexpr (std::is_array_v<T>) return Serialize(std::string(value));
        else return Serialize(*Engine::ValueTypeOf<T>(), &value);
    }
    // For types that are known only at run time.
    static std::string Serialize(const Engine::ValueType& type, const void* value);
    static std::string Serialize(const Engine::Class& type, const void* object);
};

}  // namespace Tambrel
