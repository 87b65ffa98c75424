#pragma once
#include "engine/json/JsonForward.h"
#include "engine/json/JsonText.h"

namespace Engine {

// Described values as JSON that ValueReader reads back. References to scene objects become their paths.
Json WriteValue(const ValueType& type, const void* value, const JsonStyle& style = {});
Json WriteFields(const Class& type, const void* object, const JsonStyle& style = {});

}  // namespace Engine
