#pragma once
#include "engine/core/Errors.h"
#include "engine/describe/Enumeration.h"
#include "framework/utilities/ExtendedVersion.h"

namespace Tambrel::BaseExtension {

// In ascending order.
template <class T>
std::vector<T> GetEnumValues() {
    return Engine::ValuesOf<T>();
}

// From major.minor[.build[.revision]], where only the numbers count; any other text is a FormatError.
inline ExtendedVersion ToVersion(std::string_view text) {
    const std::optional<ExtendedVersion> version = ExtendedVersion::Parse(text);
    const size_t parts = version ? version->Numbers().size() : 0;
    if (parts < 2 || parts > 4) throw Engine::FormatError("'" + std::string(text) + "' is no version.");
    return version->Clone();
}

}  // namespace Tambrel::BaseExtension
