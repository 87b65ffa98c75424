#pragma once
#include "engine/core/DateTime.h"
#include "engine/core/Dictionary.h"
#include "engine/maths/Curve.h"

#include <memory>
#include <string>
#include <variant>

namespace Tambrel {

// What LiteJson reads where no particular type is asked for, and writes as what it holds.
struct JSONValue {
    using Array = std::vector<JSONValue>;
    using Members = Engine::Dictionary<std::string, JSONValue>;

    static JSONValue Of(Members members) { return {std::make_shared<const Members>(std::move(members))}; }

    // Null unless it holds exactly a T.
    template <class T>
    const T* As() const {
        if constexpr (std::is_same_v<T, Members>) return As<SharedMembers>() ? As<SharedMembers>()->get() : nullptr;
        else return std::get_if<T>(&held);
    }
    bool IsPresent() const { return !std::holds_alternative<std::monostate>(held); }

    // Calls the function with what it holds.
    template <class Function>
    auto Visit(const Function& function) const {
        return std::visit(
            [&]<class T>(const T& value) {
                if constexpr (std::is_same_v<T, SharedMembers>) return function(*value);
                else return function(value);
            },
            held);
    }

    using SharedMembers = std::shared_ptr<const Members>;  // a Dictionary can't be a part of its own values
    std::variant<std::monostate, bool, int, float, std::string, Array, SharedMembers, Engine::DateTime, Engine::Curve,
                 Engine::Curve::Key>
        held;
};

}  // namespace Tambrel
