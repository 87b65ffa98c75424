#pragma once
#include <compare>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Tambrel {

// A program's version with any number of parts, each as it was written: 1.01 < 1.1 < 1.1.0 < 1.2 < 1.10.
class ExtendedVersion {
public:
    static constexpr char VersionSeparator = '.';

    ExtendedVersion() : ExtendedVersion(std::vector{0}) {}
    // What is no version is an ArgumentError that tells why.
    explicit ExtendedVersion(const std::vector<int>& versionNumbers);
    explicit ExtendedVersion(std::string_view text);
    // For texts from outside.
    static std::optional<ExtendedVersion> Parse(std::string_view text);

    std::string StringRepresentation() const;
    std::string ToText() const { return StringRepresentation(); }
    const std::vector<int>& Numbers() const { return intRepresentation; }

    // From the numbers alone: 1.01 becomes 1.1.
    ExtendedVersion Clone() const { return ExtendedVersion(intRepresentation); }

    int CompareTo(const ExtendedVersion& other) const;  // below 0 when this one is lower
    bool Equals(const ExtendedVersion& other) const { return CompareTo(other) == 0; }
    std::strong_ordering operator<=>(const ExtendedVersion& other) const { return CompareTo(other) <=> 0; }
    bool operator==(const ExtendedVersion& other) const { return Equals(other); }
    size_t GetHashCode() const;

private:
    std::vector<int> intRepresentation;
    std::vector<std::string> splitStringRepresentation;
};

}  // namespace Tambrel

template <>
struct std::hash<Tambrel::ExtendedVersion> {
    size_t operator()(const Tambrel::ExtendedVersion& version) const { return version.GetHashCode(); }
};
