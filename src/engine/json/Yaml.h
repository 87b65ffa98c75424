#pragma once
#include "engine/json/JsonForward.h"

#include <string_view>

namespace Engine {

enum class YamlScalars {
    Typed,      // 1.50 is the number 1.5, `true` a truth; quoted ones stay texts
    AsWritten,  // the same, but a number that would lose something ("1.50", "+5", "007") stays a text
};

// Content is written in YAML and read as JSON. Anchors and merges work. A text that isn't YAML is a FormatError that
// names the line.
Json ParseYaml(std::string_view text, YamlScalars scalars = YamlScalars::Typed);

}  // namespace Engine
