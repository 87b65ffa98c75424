/*
 * Converts event parameters to JSON and back, keeping floats apart from doubles by repeating the
 * writer's conversion when reading.
 */
#include "analytics/events/ParametersJson.h"

#include "engine/json/Json.h"

using namespace Engine;
using namespace Tambrel;

namespace Analytics {

namespace {

struct ConversionValueWriter {
    Json operator()(std::monostate) const { return nullptr; }
    // Preferred to the generic overload for a float, so the number is written in the form that
    // ReadConversionValue checks for.
    Json operator()(float number) const { return FromFloat(number); }
    Json operator()(const auto& value) const { return value; }
};

ConversionValue ReadConversionValue(const Json& json) {
    if (json.is_null()) return {};
    if (json.is_string()) return json.get<std::string>();
    if (json.is_number_integer()) return json.get<int64_t>();
    if (!json.is_number_float()) throw FormatError("A parameter is neither a text nor a number.");
    const auto number = json.get<double>();
    // The range is tested first, as a double beyond it can't be converted to float. So 1e300 stays
    // a double, and so does 0.123456789012, which no float reproduces.
    const bool wasFloat = std::abs(number) <= std::numeric_limits<float>::max() && FromFloat(json.get<float>()) == json;
    return wasFloat ? ConversionValue(json.get<float>()) : ConversionValue(number);
}

}  // namespace

Json ParametersToJson(const ConversionParameters& parameters) {
    // Starts as null and becomes an object at the first name, which is why ParametersFromJson
    // accepts null.
    Json json;
    for (const auto& [name, value] : parameters) json[name] = std::visit(ConversionValueWriter(), value);
    return json;
}

ConversionParameters ParametersFromJson(const Json& json) {
    if (!json.is_object() && !json.is_null()) throw FormatError("The parameters have no names.");
    ConversionParameters parameters;
    for (const auto& [name, value] : json.items()) parameters[name] = ReadConversionValue(value);
    return parameters;
}

}  // namespace Analytics
