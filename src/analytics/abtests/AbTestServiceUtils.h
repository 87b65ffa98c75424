#pragma once
#include "analytics/abtests/JsonSerializer.h"

namespace Analytics::AbTestServiceUtils {

// As a part of an address: all but letters, digits, "_" and "-" become "_".
std::string FormatProjectName(std::string projectName);
bool IsValidProjectName(const std::string& projectName);

JsonSerializerSettings CreateDefaultJsonSerializerSettings();
JsonSerializerSettings CreateAdvancedJsonSerializerSettings();  // colours are {"a", "r", "g", "b"}
JsonSerializer CreateDefaultJsonSerializer(JsonSerializerSettings settings = CreateDefaultJsonSerializerSettings());

}  // namespace Analytics::AbTestServiceUtils
