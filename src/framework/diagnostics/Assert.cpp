/*
 * Raises an exception for a failed check, together with the calls that led to it. The constructor
 * records bare addresses, and the costlier lookup of names waits until StackTrace is first called,
 * which then keeps the text. Fail passes on its own return address; as the checks are inlined, it
 * lies in the method that made the check.
 */
#include "framework/diagnostics/Assert.h"

#include <execinfo.h>
#include <algorithm>
#include <cstdlib>
#include <memory>

namespace Tambrel {

AssertionException::AssertionException(const std::string& message, void* caller) : Error(message), frames(64) {
    // Holds at most 64 calls. If the caller isn't among them, as with the default null, none are
    // cut off.
    frames.resize(static_cast<size_t>(backtrace(frames.data(), static_cast<int>(frames.size()))));
    if (const auto first = std::ranges::find(frames, caller); first != frames.end())
        frames.erase(frames.begin(), first);
}

const std::string& AssertionException::StackTrace() const {
    if (!stacktrace) stacktrace = ExceptionExtensions::GetStackTraceWithoutHiddenMethods(*this);
    return *stacktrace;
}

std::string ExceptionExtensions::GetStackTraceWithoutHiddenMethods(const AssertionException& exception) {
    const std::vector<void*>& frames = exception.Frames();
    // A single block holds all the texts, so one free releases them. If it can't be allocated, the
    // trace stays empty.
    const std::unique_ptr<char*[], void (*)(void*)> names(
        backtrace_symbols(frames.data(), static_cast<int>(frames.size())), &std::free);
    std::string trace;
    for (size_t i = 0; names && i < frames.size(); ++i) trace += std::string(names[i]) + "\n";
    return trace;
}

void Assert::Fail(std::string_view message, std::string_view standardText) {
    throw AssertionException(std::string(message.empty() ? standardText : message), __builtin_return_address(0));
}

std::string Assert::Expected(const Engine::FormatValue& expected, const Engine::FormatValue& actual) {
    return Engine::Format("Assertion exception.\nExpected: '{0}'\nBut was: '{1}'", {expected, actual});
}

}  // namespace Tambrel
