#pragma once
#include "engine/core/Errors.h"

#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <variant>
#include <vector>

namespace Engine {

class JavaObject;

// The other side has no such class, method or field, takes other arguments, or failed.
class JavaError : public Error {
public:
    using Error::Error;
};

using JavaText = std::optional<std::string>;  // a String, which may be null
using JavaTexts = std::vector<JavaText>;
using JavaReference = std::shared_ptr<JavaObject>;

// An argument or a result on its way over the bridge: null, boolean, int, long, String, String[] or an object.
class JavaValue {
public:
    JavaValue() = default;
    JavaValue(std::nullptr_t) {}
    JavaValue(bool value) : value(value) {}
    JavaValue(int32_t value) : value(value) {}
    JavaValue(int64_t value) : value(value) {}
    JavaValue(const char* text) : value(std::string(text)) {}
    JavaValue(std::string text) : value(std::move(text)) {}
    JavaValue(JavaText text) {
        if (text) value = std::move(*text);
    }
    JavaValue(JavaTexts texts) : value(std::move(texts)) {}
    template <class T>
    JavaValue(std::shared_ptr<T> object) {
        if (object) value = JavaReference(std::move(object));
    }

    bool IsNull() const { return std::holds_alternative<std::monostate>(value); }

    // Null passes for any text, array or object, and reads as an empty one.
    template <class T>
    bool Is() const {
        if constexpr (std::is_same_v<T, JavaText>) return Is<std::string>();
        else return std::holds_alternative<T>(value) || (IsNull() && !std::is_arithmetic_v<T>);
    }
    template <class T>
    T As() const {
        if (!Is<T>()) throw JavaError("The value is of another type.");
        if (IsNull()) return T();
        return std::get<std::conditional_t<std::is_same_v<T, JavaText>, std::string, T>>(value);
    }

    bool operator==(const JavaValue&) const = default;

private:
    std::variant<std::monostate, bool, int32_t, int64_t, std::string, JavaTexts, JavaReference> value;
};

using JavaArguments = std::vector<JavaValue>;

// Whether a function with these parameters takes the arguments.
template <class... Parameters>
bool JavaArgumentsFit(const JavaArguments& arguments) {
    [[maybe_unused]] size_t next = 0;
    return arguments.size() == sizeof...(Parameters) && (arguments[next++].Is<std::decay_t<Parameters>>() && ...);
}

// Calls it with arguments that fit.
template <class... Parameters, class Function>
auto CallWithJavaArguments(const Function& function, const JavaArguments& arguments) {
    return [&]<size_t... index>(std::index_sequence<index...>) {
        return function(arguments[index].template As<std::decay_t<Parameters>>()...);
    }
    (std::index_sequence_for<Parameters...>());
}

}  // namespace Engine
