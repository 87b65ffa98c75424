#pragma once
#include <exception>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// Our own mistakes are raised as one of these. What can happen in play (no network, no ad) is a value instead.
// The frame loop catches whatever nobody else did, logs it and goes on with the next object.
class Error : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// The object is in no state to do this now.
class InvalidOperation : public Error {
public:
    using Error::Error;
};

// The object was closed and can't be used any more.
class ObjectDisposed : public InvalidOperation {
public:
    explicit ObjectDisposed(const std::string& name);
};

// An argument is wrong; `Argument` is its name.
class ArgumentError : public Error {
public:
    explicit ArgumentError(const std::string& message, std::string argument = {});
    const std::string& Argument() const { return argument; }

private:
    std::string argument;
};

class ArgumentMissing : public ArgumentError {
public:
    explicit ArgumentMissing(std::string argument);
};

class ArgumentOutOfRange : public ArgumentError {
public:
    explicit ArgumentOutOfRange(std::string argument);
    ArgumentOutOfRange(std::string argument, int value);
};

class InvalidCast : public Error {
public:
    using Error::Error;
};

class KeyMissing : public Error {
public:
    using Error::Error;
};

class FormatError : public Error {
public:
    using Error::Error;
};

class NotImplemented : public Error {
public:
    using Error::Error;
};

class NotSupported : public Error {
public:
    using Error::Error;
};

class Cancelled : public Error {
public:
    Cancelled();
};

// Several errors that came together, such as those of tasks that were awaited as one.
class SeveralErrors : public Error {
public:
    explicit SeveralErrors(std::vector<std::exception_ptr> errors);
    const std::vector<std::exception_ptr>& Errors() const { return errors; }

private:
    std::vector<std::exception_ptr> errors;
};

// The message of any exception, also of one that isn't ours.
std::string MessageOf(const std::exception_ptr& error);

}  // namespace Engine
