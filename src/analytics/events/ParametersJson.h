#pragma once
#include "engine/json/JsonForward.h"
#include "framework/contracts/Analytics.h"

namespace Analytics {

// A JSON object with a member for each parameter; null when there is none.
Engine::Json ParametersToJson(const Tambrel::ConversionParameters& parameters);
// A number that was written from a float is a float again. Anything but texts, numbers and null is a FormatError.
Tambrel::ConversionParameters ParametersFromJson(const Engine::Json& json);

}  // namespace Analytics
