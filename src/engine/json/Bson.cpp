#include "engine/json/Bson.h"

#include "engine/core/Errors.h"
#include "engine/json/Json.h"

namespace Engine {

std::vector<uint8_t> Details::ToBson(const DescribedValue& value) {
    const Json json = ToJson(value, {});
    if (!json.is_object()) throw ArgumentError("A BSON document holds an object.", "object");
    return Json::to_bson(json);
}

void Details::FromBson(const DescribedValue& value, std::span<const uint8_t> bytes) {
    Json json;
    try {
        json = Json::from_bson(bytes.begin(), bytes.end());
    } catch (const Json::exception& error) {
        throw FormatError("No valid BSON: " + std::string(error.what()));
    }
    FromJson(value, json);
}

}  // namespace Engine
