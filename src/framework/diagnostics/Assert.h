#pragma once
#include "engine/core/Errors.h"
#include "engine/describe/TypeNames.h"
#include "framework/diagnostics/CustomDebug.h"

#include <optional>

namespace Tambrel {

// Something that a developer took for certain wasn't so.
class AssertionException : public Engine::Error {
public:
    // The calls between `caller`, an address to return to, and here are hidden from the trace.
    explicit AssertionException(const std::string& message, void* caller = nullptr);

    const std::string& StackTrace() const;  // a line for each call, the innermost first
    const std::vector<void*>& Frames() const { return frames; }

private:
    std::vector<void*> frames;
    mutable std::optional<std::string> stacktrace;
};

namespace ExceptionExtensions {
std::string GetStackTraceWithoutHiddenMethods(const AssertionException& exception);
}

// Checks for debug builds, which raise an AssertionException; in others nothing is left of them. An empty message means
// the standard one. They are always inlined, so that a trace begins with their caller.
class Assert {
public:
    [[gnu::always_inline]] static void IsTrue(bool condition, std::string_view message = {}) {
        if (BuildInfo::IsDebugBuild && !condition) Fail(message, Expected("true", "false"));
    }
    // For pointers of any kind and Refs.
    [[gnu::always_inline]] static void IsNull(const auto& object, std::string_view message = {}) {
        if (BuildInfo::IsDebugBuild && object) Fail(message, Expected("null", TextOf(*object)));
    }
    [[gnu::always_inline]] static void IsNotNull(const auto& object, std::string_view message = {}) {
        if (BuildInfo::IsDebugBuild && !object) Fail(message, Expected("not null", "null"));
    }
    [[gnu::always_inline]] static void AreEquals(int actual, int expected, std::string_view message = {}) {
        if (BuildInfo::IsDebugBuild && actual != expected) Fail(message, Expected(expected, actual));
    }
    [[gnu::always_inline]] static void Throw(std::string_view message = {}) {
        if (BuildInfo::IsDebugBuild) Fail(message, "Assertion exception was thrown explicitly.");
    }

private:
    [[noreturn, gnu::noinline]] static void Fail(std::string_view message, std::string_view standardText);
    static std::string Expected(const Engine::FormatValue& expected, const Engine::FormatValue& actual);

    template <class T>
    static std::string TextOf(const T& object) {
        if constexpr (requires { object.DescribeForLog(); }) return object.DescribeForLog();
        else if constexpr (std::is_constructible_v<Engine::FormatValue, T>) return Engine::Format("{0}", object);
        else return Engine::TypeNames::FullNameOf<T>();
    }
};

}  // namespace Tambrel
