#pragma once
#include "engine/describe/ValueType.h"

#include <nlohmann/json_fwd.hpp>

namespace Engine {

// Any JSON value; members keep their order. Files that look inside one include json/Json.h as well.
using Json = nlohmann::ordered_json;

template <>
const ValueType* ValueTypeOf<Json>();  // in Json.cpp, which knows its size

}  // namespace Engine
