#pragma once
#include "engine/describe/ValueType.h"

#include <nlohmann/json_fwd.hpp>

namespace Engine {

// Any JSON value; members keep their order. Files that look inside one include json/Json.h as well.
using Json = nlohmann::ordered_json;

namespace Details {
template <>
struct MakeType<Json> {
    static ValueType Make();
};
}  // namespace Details

}  // namespace Engine
