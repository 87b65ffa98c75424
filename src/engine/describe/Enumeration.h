#pragma once
#include "engine/describe/ForEach.h"
#include "engine/describe/TypeNames.h"

#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

// Defines an enumeration together with its names:
//
//     ENGINE_ENUM(GrinderSkinType, int, None = 0, Purple = 1, Brown, Special = 200)
//
// `EnumOf<GrinderSkinType>()` then knows every name and number. Use it at namespace scope.
#define ENGINE_ENUM(Name, Underlying, ...)                                                                   \
    enum class Name : Underlying { __VA_ARGS__ };                                                            \
    inline const ::Engine::Enumeration& DescribeEnumeration(const Name*) {                                   \
        using enum Name; /* one value may be given by another's name */                                      \
        static constexpr int64_t numbers[] = {ENGINE_FOR_EACH(ENGINE_ENUM_VALUE, Name, __VA_ARGS__)};        \
        static const ::Engine::Enumeration description(&::Engine::TypeNames::FullNameOf<Name>, sizeof(Name), \
                                                       std::is_signed_v<Underlying>, numbers, #__VA_ARGS__); \
        return description;                                                                                  \
    }                                                                                                        \
    [[maybe_unused]] inline const bool is##Name##Registered = ::Engine::Enumeration::Register(&::Engine::EnumOf<Name>);

// `(KeepValue<E>)E::Name = 3` reads as the value of E::Name: the assignment is swallowed.
#define ENGINE_ENUM_VALUE(Name, entry) (::Engine::KeepValue<Name>)Name::entry,

namespace Engine {

template <class E>
struct KeepValue {
    constexpr explicit KeepValue(E value) : value(value) {}
    template <class T>
    constexpr const KeepValue& operator=(const T&) const {
        return *this;
    }
    constexpr operator int64_t() const { return static_cast<int64_t>(value); }
    E value;
};

// The names and numbers of an enumeration.
class Enumeration {
public:
    struct Value {
        std::string name;
        int64_t number;
    };

    // `names` is the enumeration's own source text, from which only the names are taken.
    Enumeration(std::string (*fullName)(), size_t size, bool isSigned, std::span<const int64_t> numbers,
                const char* names);

    const std::string& Name() const { return name; }
    std::string NameInContent() const { return TypeNames::InContent(fullName); }
    const std::vector<Value>& Values() const { return values; }  // in ascending order of their numbers

    // The number as text when no value has it.
    std::string NameOf(int64_t number) const;

    // From a name or a number's text.
    std::optional<int64_t> Parse(std::string_view text, bool ignoreCase = false) const;

    // The enumeration that content calls so (see TypeNames); null when there is none. A name that two answer to is an
    // error.
    static const Enumeration* Find(std::string_view name);
    static std::vector<std::string> DoubledNames();
    static bool Register(const Enumeration& (*description)());

    // Read and write a variable of this enumeration.
    int64_t Read(const void* variable) const;
    void Write(void* variable, int64_t number) const;

private:
    std::string name, fullName;
    size_t size;
    bool isSigned;
    std::vector<Value> values;
};

template <class E>
const Enumeration& EnumOf() {
    return DescribeEnumeration(static_cast<const E*>(nullptr));
}

template <class E>
std::string NameOf(E value) {
    return EnumOf<E>().NameOf(static_cast<int64_t>(value));
}

template <class E>
std::optional<E> ParseEnum(std::string_view text, bool ignoreCase = false) {
    const std::optional<int64_t> number = EnumOf<E>().Parse(text, ignoreCase);
    return number ? std::optional(static_cast<E>(*number)) : std::nullopt;
}

template <class E>
std::vector<E> ValuesOf() {
    std::vector<E> all;
    for (const Enumeration::Value& value : EnumOf<E>().Values()) all.push_back(static_cast<E>(value.number));
    return all;
}

// A value of an enumeration that is known only at run time. Equal when kind and number are.
struct AnyEnum {
    const Enumeration* kind = nullptr;
    int64_t number = 0;

    AnyEnum() = default;
    template <class E>
    requires std::is_enum_v<E> AnyEnum(E value) : kind(&EnumOf<E>()), number(static_cast<int64_t>(value)) {}

    template <class E>
    bool Is() const {
        return kind == &EnumOf<E>();
    }
    // The value when it is of this enumeration.
    template <class E>
    std::optional<E> As() const {
        return Is<E>() ? std::optional(static_cast<E>(number)) : std::nullopt;
    }
    std::string Name() const { return kind ? kind->NameOf(number) : std::string(); }
    bool operator==(const AnyEnum&) const = default;
};

}  // namespace Engine
