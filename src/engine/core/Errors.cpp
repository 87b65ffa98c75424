/*
 * Puts together the messages of the engine's errors, and gets the message back out of a stored
 * exception. SeveralErrors lists its errors by way of MessageOf, so their texts end up in one
 * message.
 */
#include "engine/core/Errors.h"

namespace Engine {

namespace {

std::string JoinMessages(const std::vector<std::exception_ptr>& errors) {
    std::string text = std::to_string(errors.size()) + " errors:";
    for (const std::exception_ptr& error : errors) text += " (" + MessageOf(error) + ")";
    return text;
}

}  // namespace

ObjectDisposed::ObjectDisposed(const std::string& name)
    : InvalidOperation("Cannot access a disposed object: '" + name + "'.") {}

// The base is initialised before the member, so the name is still whole when the message is built
// from it and is moved only afterwards.
ArgumentError::ArgumentError(const std::string& message, std::string argument)
    : Error(argument.empty() ? message : message + " (argument '" + argument + "')"), argument(std::move(argument)) {}

ArgumentMissing::ArgumentMissing(std::string argument) : ArgumentError("Value is missing.", std::move(argument)) {}

ArgumentOutOfRange::ArgumentOutOfRange(std::string argument)
    : ArgumentError("Value is out of range.", std::move(argument)) {}

ArgumentOutOfRange::ArgumentOutOfRange(std::string argument, int value)
    : ArgumentError("Value " + std::to_string(value) + " is out of range.", std::move(argument)) {}

Cancelled::Cancelled() : Error("The operation was cancelled.") {}

SeveralErrors::SeveralErrors(std::vector<std::exception_ptr> errors)
    : Error(JoinMessages(errors)), errors(std::move(errors)) {}

std::string MessageOf(const std::exception_ptr& error) {
    // Rethrowing a null pointer would be undefined behaviour; no error gives an empty text.
    if (!error) return {};
    try {
        // An exception_ptr can't be read directly, so it is thrown again to reach its message.
        std::rethrow_exception(error);
    } catch (const std::exception& known) {
        return known.what();
    } catch (...) {
        return "unknown error";
    }
}

}  // namespace Engine
