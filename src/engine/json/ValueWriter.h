#pragma once
#include "engine/json/JsonForward.h"
#include "engine/json/JsonText.h"

namespace Engine {

// Asked first about every value, for callers that give some types a form of their own; true when it has written it.
using OwnFormWriter = std::function<bool(const ValueType& type, const void* value, Json& to)>;

// Described values as JSON that ValueReader reads back. References to scene objects become their paths.
Json WriteValue(const ValueType& type, const void* value, const JsonStyle& style = {},
                const OwnFormWriter& writeOwnForm = {});
Json WriteFields(const Class& type, const void* object, const JsonStyle& style = {},
                 const OwnFormWriter& writeOwnForm = {});

}  // namespace Engine
