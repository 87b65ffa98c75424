/*
 * Makes project names fit for one part of an address, and builds the JSON settings and serializer
 * for A/B values.
 */
#include "analytics/abtests/AbTestServiceUtils.h"

#include "host/serialization/JsonConverters.h"

namespace Analytics::AbTestServiceUtils {

std::string FormatProjectName(std::string projectName) {
    // A letter of several bytes counts once.
    std::erase_if(projectName, [](unsigned char byte) { return (byte & 0xC0) == 0x80; });
    // Of a character beyond ASCII only the first byte is left by now, so "é!" becomes "__".
    for (char& c : projectName) {
        const bool isKept = (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9') || c == '-';
        if (!isKept) c = '_';
    }
    return projectName;
}

// Formatting leaves a formatted name as it is, so comparing is enough; an empty name passes too.
bool IsValidProjectName(const std::string& projectName) { return projectName == FormatProjectName(projectName); }

JsonSerializerSettings CreateDefaultJsonSerializerSettings() { return {}; }

JsonSerializerSettings CreateAdvancedJsonSerializerSettings() {
    JsonSerializerSettings settings = CreateDefaultJsonSerializerSettings();
    settings.Converters.push_back(std::make_shared<Host::ColorConverter>());
    return settings;
}

JsonSerializer CreateDefaultJsonSerializer(JsonSerializerSettings settings) {
    return JsonSerializer(std::move(settings));
}

}  // namespace Analytics::AbTestServiceUtils
