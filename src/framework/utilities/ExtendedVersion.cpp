#include "framework/utilities/ExtendedVersion.h"

#include "engine/core/Errors.h"
#include "engine/core/Text.h"

#include <utility>

using namespace Engine;

namespace Tambrel {

namespace {

class NegativeVersionNumber final : public ArgumentOutOfRange {
public:
    NegativeVersionNumber(const std::string& number, std::string argument)
        : ArgumentOutOfRange(std::move(argument)),
          message("Negative version numbers like " + number + " are not allowed!") {}
    const char* what() const noexcept override { return message.c_str(); }

private:
    std::string message;
};

}  // namespace

ExtendedVersion::ExtendedVersion(const std::vector<int>& versionNumbers) : intRepresentation(versionNumbers) {
    if (versionNumbers.empty()) throw ArgumentError("At least one version number must be specified!");
    for (const int number : versionNumbers) {
        if (number < 0) throw NegativeVersionNumber(std::to_string(number), "versionNumbers");
        splitStringRepresentation.push_back(std::to_string(number));
    }
}

ExtendedVersion::ExtendedVersion(std::string_view text) : splitStringRepresentation(Split(text, VersionSeparator)) {
    if (Trim(text).empty()) throw ArgumentError("Empty version string is not allowed!");
    for (const std::string& part : splitStringRepresentation) {
        const std::optional<int64_t> number = ParseInteger(Trim(part));
        if (!number || !std::in_range<int>(*number)) throw ArgumentError("Can't parse version " + part + "!");
        if (*number < 0) throw NegativeVersionNumber(part, "subversion");
        intRepresentation.push_back(static_cast<int>(*number));
    }
}

std::optional<ExtendedVersion> ExtendedVersion::Parse(std::string_view text) {
    try {
        return ExtendedVersion(text);
    } catch (const ArgumentError&) {
        return std::nullopt;
    }
}

std::string ExtendedVersion::StringRepresentation() const {
    return Join(splitStringRepresentation, {&VersionSeparator, 1});
}

int ExtendedVersion::CompareTo(const ExtendedVersion& other) const {
    const size_t count = intRepresentation.size(), otherCount = other.intRepresentation.size();
    for (size_t i = 0; i < count && i < otherCount; ++i) {
        const int number = intRepresentation[i], otherNumber = other.intRepresentation[i];
        if (number != otherNumber) return number < otherNumber ? -1 : 1;
        if (const int order = splitStringRepresentation[i].compare(other.splitStringRepresentation[i])) return order;
    }
    return static_cast<int>(count) - static_cast<int>(otherCount);
}

size_t ExtendedVersion::GetHashCode() const {
    size_t sum = 0;
    for (const std::string& part : splitStringRepresentation) sum += std::hash<std::string>()(part);
    return sum;
}

}  // namespace Tambrel
