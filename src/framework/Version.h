#pragma once
#include "engine/core/Text.h"

#include <compare>

namespace Tambrel {

// A program's version, "1.10.2". Compared part by part; of two that are equal so far, the shorter one is lower.
class Version {
public:
    Version() = default;
    static std::optional<Version> Parse(std::string_view text) {
        Version version;
        for (const std::string& part : Engine::Split(text, '.')) {
            const auto number = Engine::ParseInteger(part);
            if (!number || *number < 0 || part[0] < '0') return std::nullopt;
            version.parts.push_back(*number);
        }
        return version;
    }
    std::string ToText() const {
        std::vector<std::string> texts;
        for (const int64_t part : parts) texts.push_back(std::to_string(part));
        return Engine::Join(texts, ".");
    }
    auto operator<=>(const Version&) const = default;

private:
    std::vector<int64_t> parts;
};

}  // namespace Tambrel
