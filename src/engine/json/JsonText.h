#pragma once
#include "engine/describe/Class.h"

#include <string>
#include <string_view>
#include <typeinfo>

namespace Engine {

struct JsonStyle {
    bool isIndented = false;
    bool hasEnumerationNumbers = false;  // 3 instead of "Brown"; both can be read
};

// Any described value or object as JSON text and back. Members are called like the fields.
//
//     const std::string text = ToJsonText(inventory);
//     const auto inventory = FromJsonText<Inventory>(text);
//
// Reading and filling end with a FormatError when something was wrong, after everything else has been read.
template <class T>
std::string ToJsonText(const T& value, const JsonStyle& style = {});
template <class T>
T FromJsonText(std::string_view text);

// Sets the fields of an existing object that the text names: exactly, else ignoring case; in the order of the text and
// through setters. Lists, dictionaries and records are replaced. Fields that it doesn't name keep their values, members
// that no field matches are ignored.
template <class T>
void FillFromJsonText(T& object, std::string_view text);

namespace Details {

// A value with its description; for an object the one of its own class, which may derive from T.
struct DescribedValue {
    const ValueType* type = nullptr;
    const Class* objectClass = nullptr;  // instead of the type
    void* start = nullptr;

    template <class T>
    static DescribedValue Of(const T& value) {
        auto* start = const_cast<T*>(&value);
        if constexpr (std::is_polymorphic_v<T>) {
            if (const Class* own = Class::FindByType(typeid(value))) return {nullptr, own, dynamic_cast<void*>(start)};
            return {nullptr, &ClassOf<T>(), start};
        } else {
            return {ValueTypeOf<T>(), nullptr, start};
        }
    }
};
std::string ToText(const DescribedValue& value, const JsonStyle& style);
void FromText(const DescribedValue& value, std::string_view text);

}  // namespace Details

template <class T>
std::string ToJsonText(const T& value, const JsonStyle& style) {
    return Details::ToText(Details::DescribedValue::Of(value), style);
}

template <class T>
T FromJsonText(std::string_view text) {
    T value{};
    Details::FromText(Details::DescribedValue::Of(value), text);
    return value;
}

template <class T>
void FillFromJsonText(T& object, std::string_view text) {
    const Details::DescribedValue described = Details::DescribedValue::Of(object);
    Details::FromText({nullptr, described.objectClass ? described.objectClass : &ClassOf<T>(), described.start}, text);
}

}  // namespace Engine
