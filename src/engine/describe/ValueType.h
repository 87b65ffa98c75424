#pragma once
#include "engine/core/Dictionary.h"
#include "engine/core/Ref.h"
#include "engine/describe/Enumeration.h"
#include "engine/maths/Curve.h"
#include "engine/maths/Vector.h"

#include <concepts>
#include <deque>
#include <memory>
#include <optional>
#include <string>
#include <type_traits>
#include <vector>

namespace Engine {

class Class;
template <class T>
const Class& ClassOf();

enum class ValueKind {
    Bool,
    Integer,
    Real,
    Text,
    Enumeration,
    AnyEnumeration,
    Vector,  // 2 to 4 numbers; a rotation too
    Colour,
    Curve,
    Gradient,
    WrittenAsText,  // a type with `ToText()` and a static `Parse(text)`: dates, time spans
    Json,           // any JSON value, kept as it stands (json/JsonForward.h)
    Reference,      // Ref<T> to an object, a component or an interface
    Asset,          // std::shared_ptr<T> to an asset
    Record,         // a described plain struct
    Optional,
    List,
    Dictionary,
};

// What the engine must know about a field's type to read, write and copy it without knowing the type itself.
// Only the functions that belong to the kind are there. `value` always points to a variable of the type.
struct ValueType {
    ValueKind kind;
    size_t size;
    void (*copy)(void* to, const void* from);
    std::shared_ptr<void> (*make)();  // a new variable with its default value

    bool isSigned = true;  // Integer; its width is `size`
    int numbers = 0;       // Vector: how many, floats or (isInteger) ints
    bool isInteger = false;
    bool isRotation = false;                        // four numbers that people write as three angles
    const Enumeration& (*enumeration)() = nullptr;  // Enumeration
    const Class& (*record)() = nullptr;             // Record; what a Reference, an Asset or an asset's path must be
    const ValueType* (*element)() = nullptr;        // Optional, List, Dictionary (the value)
    const ValueType* (*key)() = nullptr;            // Dictionary

    // WrittenAsText
    std::string (*toText)(const void* value) = nullptr;
    bool (*fromText)(void* value, std::string_view text) = nullptr;  // false when the text is none of that type

    // Reference
    Object* (*getObject)(const void* value) = nullptr;
    bool (*wasSet)(const void* value) = nullptr;
    bool (*setObject)(void* value, Object* object) = nullptr;  // false when it isn't of that class
    // Asset
    std::shared_ptr<Object> (*getAsset)(const void* value) = nullptr;
    bool (*setAsset)(void* value, const std::shared_ptr<Object>& asset) = nullptr;

    // Optional (0 or 1), List and Dictionary
    size_t (*count)(const void* value) = nullptr;
    void (*resize)(void* value, size_t count) = nullptr;  // Optional and List
    void* (*at)(void* value, size_t position) = nullptr;
    const void* (*keyAt)(const void* value, size_t position) = nullptr;
    void* (*add)(void* value, const void* key) = nullptr;  // Dictionary: the value of that key, made when missing
    void (*clear)(void* value) = nullptr;                  // Dictionary
};

// The type of a C++ variable. Anything that isn't listed below is taken for a described record.
template <class T>
const ValueType* ValueTypeOf();

namespace Details {

std::shared_ptr<void> Own(void* made, void (*destroy)(void* made));

// As std::make_shared, which would compile a class of its own for every type.
template <class T>
std::shared_ptr<void> MakeNew() {
    if constexpr (requires(T & made) { made.shared_from_this(); }) return std::make_shared<T>();
    else return Own(new T(), [](void* made) { delete static_cast<T*>(made); });
}

template <class T>
constexpr ValueType BasicType(ValueKind kind) {
    ValueType type{};
    type.kind = kind;
    type.size = sizeof(T);
    type.copy = [](void* to, const void* from) { *static_cast<T*>(to) = *static_cast<const T*>(from); };
    type.make = &MakeNew<T>;
    return type;
}

template <class T>
concept HasTextForm = requires(const T& value, std::string_view text) {
    { value.ToText() } -> std::convertible_to<std::string>;
    { T::Parse(text) } -> std::convertible_to<std::optional<T>>;
};

template <class T>
struct MakeType {
    static constexpr ValueType Make() {
        if constexpr (std::is_same_v<T, bool>) {
            return BasicType<T>(ValueKind::Bool);
        } else if constexpr (std::is_integral_v<T>) {
            ValueType type = BasicType<T>(ValueKind::Integer);
            type.isSigned = std::is_signed_v<T>;
            return type;
        } else if constexpr (std::is_floating_point_v<T>) {
            return BasicType<T>(ValueKind::Real);
        } else if constexpr (std::is_enum_v<T>) {
            ValueType type = BasicType<T>(ValueKind::Enumeration);
            type.enumeration = &EnumOf<T>;
            return type;
        } else if constexpr (HasTextForm<T>) {
            ValueType type = BasicType<T>(ValueKind::WrittenAsText);
            type.toText = [](const void* value) -> std::string { return static_cast<const T*>(value)->ToText(); };
            type.fromText = [](void* value, std::string_view text) {
                const std::optional<T> parsed = T::Parse(text);
                if (parsed) *static_cast<T*>(value) = *parsed;
                return parsed.has_value();
            };
            if constexpr (requires { T::AssetClass(); }) type.record = &T::AssetClass;
            return type;
        } else {
            ValueType type = BasicType<T>(ValueKind::Record);
            type.record = &ClassOf<T>;
            return type;
        }
    }
};

template <class T, ValueKind Kind>
struct MakePlainType {
    static constexpr ValueType Make() { return BasicType<T>(Kind); }
};
template <>
struct MakeType<std::string> : MakePlainType<std::string, ValueKind::Text> {};
template <>
struct MakeType<AnyEnum> : MakePlainType<AnyEnum, ValueKind::AnyEnumeration> {};
template <>
struct MakeType<Colour> : MakePlainType<Colour, ValueKind::Colour> {};
template <>
struct MakeType<Curve> : MakePlainType<Curve, ValueKind::Curve> {};
template <>
struct MakeType<Gradient> : MakePlainType<Gradient, ValueKind::Gradient> {};

template <class T, int Numbers, bool IsInteger = false, bool IsRotation = false>
struct MakeVectorType {
    static_assert(sizeof(T) <= sizeof(Vector4), "CopyFields has room for no more.");
    static constexpr ValueType Make() {
        ValueType type = BasicType<T>(ValueKind::Vector);
        type.numbers = Numbers;
        type.isInteger = IsInteger;
        type.isRotation = IsRotation;
        return type;
    }
};
template <>
struct MakeType<Vector2> : MakeVectorType<Vector2, 2> {};
template <>
struct MakeType<Vector3> : MakeVectorType<Vector3, 3> {};
template <>
struct MakeType<Vector4> : MakeVectorType<Vector4, 4> {};
template <>
struct MakeType<Quaternion> : MakeVectorType<Quaternion, 4, false, true> {};
template <>
struct MakeType<Vector2Int> : MakeVectorType<Vector2Int, 2, true> {};

template <class T>
struct MakeType<Ref<T>> {
    static constexpr ValueType Make() {
        ValueType type = BasicType<Ref<T>>(ValueKind::Reference);
        type.record = &ClassOf<T>;
        type.getObject = [](const void* value) -> Object* {
            T* target = static_cast<const Ref<T>*>(value)->Get();
            if constexpr (std::is_base_of_v<Object, T>) return target;
            else return dynamic_cast<Object*>(target);
        };
        type.wasSet = [](const void* value) { return static_cast<const Ref<T>*>(value)->IsSet(); };
        type.setObject = [](void* value, Object* object) {
            T* target = dynamic_cast<T*>(object);
            *static_cast<Ref<T>*>(value) = target;
            return target != nullptr || object == nullptr;
        };
        return type;
    }
};

template <class T>
struct MakeType<std::shared_ptr<T>> {
    static constexpr ValueType Make() {
        ValueType type = BasicType<std::shared_ptr<T>>(ValueKind::Asset);
        type.record = &ClassOf<std::remove_const_t<T>>;
        type.getAsset = [](const void* value) -> std::shared_ptr<Object> {
            return std::const_pointer_cast<std::remove_const_t<T>>(*static_cast<const std::shared_ptr<T>*>(value));
        };
        type.setAsset = [](void* value, const std::shared_ptr<Object>& asset) {
            auto target = std::dynamic_pointer_cast<T>(asset);
            *static_cast<std::shared_ptr<T>*>(value) = target;
            return target != nullptr || asset == nullptr;
        };
        return type;
    }
};

template <class T>
struct MakeType<std::optional<T>> {
    using Value = std::optional<T>;
    static constexpr ValueType Make() {
        ValueType type = BasicType<Value>(ValueKind::Optional);
        type.element = &ValueTypeOf<T>;
        type.count = [](const void* value) -> size_t { return static_cast<const Value*>(value)->has_value(); };
        type.resize = [](void* value, size_t count) {
            auto& optional = *static_cast<Value*>(value);
            if (!count) optional.reset();
            else if (!optional) optional.emplace();
        };
        type.at = [](void* value, size_t) -> void* { return &**static_cast<Value*>(value); };
        return type;
    }
};

template <class Value>
struct MakeListType {
    static constexpr ValueType Make() {
        ValueType type = BasicType<Value>(ValueKind::List);
        type.element = &ValueTypeOf<typename Value::value_type>;
        type.count = [](const void* value) { return static_cast<const Value*>(value)->size(); };
        type.resize = [](void* value, size_t count) { static_cast<Value*>(value)->resize(count); };
        type.at = [](void* value, size_t position) -> void* { return &(*static_cast<Value*>(value))[position]; };
        return type;
    }
};

template <class T>
struct MakeType<std::vector<T>> : MakeListType<std::vector<T>> {
    // Class.h takes care of those that are fields themselves.
    static_assert(!std::is_same_v<T, bool>, "The bools of a std::vector have no addresses; use a std::deque.");
};
template <class T>
struct MakeType<std::deque<T>> : MakeListType<std::deque<T>> {};

template <class K, class V>
struct MakeType<Dictionary<K, V>> {
    using Value = Dictionary<K, V>;
    static constexpr ValueType Make() {
        ValueType type = BasicType<Value>(ValueKind::Dictionary);
        type.key = &ValueTypeOf<K>;
        type.element = &ValueTypeOf<V>;
        type.count = [](const void* value) { return static_cast<const Value*>(value)->Count(); };
        type.keyAt = [](const void* value, size_t position) -> const void* {
            return &(static_cast<const Value*>(value)->begin() + static_cast<ptrdiff_t>(position))->first;
        };
        type.at = [](void* value, size_t position) -> void* {
            return &(static_cast<Value*>(value)->begin() + static_cast<ptrdiff_t>(position))->second;
        };
        type.add = [](void* value, const void* key) -> void* {
            return &(*static_cast<Value*>(value))[*static_cast<const K*>(key)];
        };
        type.clear = [](void* value) { static_cast<Value*>(value)->Clear(); };
        return type;
    }
};

}  // namespace Details

template <class T>
const ValueType* ValueTypeOf() {
    static constexpr ValueType type = Details::MakeType<T>::Make();
    return &type;
}

}  // namespace Engine
