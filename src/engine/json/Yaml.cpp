/*
 * Parses YAML text with yaml-cpp and rebuilds its node tree as Json. ParseYaml loads the text and
 * hands the root to Convert, which calls itself for lists and maps and leaves unquoted scalars to
 * FromPlain. Aliases are written out in full wherever they stand, and merges are resolved on the
 * way, so the result has no trace of either. Parser errors are turned into FormatError with the
 * line and, where possible, the words at fault.
 */
#include "engine/json/Yaml.h"

#include "engine/core/Errors.h"
#include "engine/core/Text.h"
#include "engine/json/Json.h"

#include <yaml-cpp/yaml.h>

#include <cmath>

namespace Engine {

namespace {

// The order matters: fixed words first, then whole numbers, so that large ones keep all digits
// instead of passing through a double. Only these lowercase spellings count, so "True" and "yes"
// stay texts.
Json FromPlain(const std::string& text, YamlScalars scalars) {
    if (text.empty() || text == "~" || text == "null") return nullptr;
    if (text == "true") return true;
    if (text == "false") return false;
    const bool keepsText = scalars == YamlScalars::AsWritten;
    if (const std::optional<int64_t> whole = ParseInteger(text)) {
        // Printing the number again shows whether the spelling would be lost: "007" comes back as
        // "7" and so stays a text with AsWritten, while Typed gives 7.
        return keepsText && std::to_string(*whole) != text ? Json(text) : Json(*whole);
    }
    // "inf", "nan" and other words that happen to read as numbers are texts.
    if (text.find_first_of("0123456789") == std::string::npos) return text;
    if (const std::optional<double> number = ParseNumber(text); number && std::isfinite(*number)) {
        return keepsText && ToText(*number) != text ? Json(text) : Json(*number);
    }
    return text;
}

Json Convert(const YAML::Node& node, YamlScalars scalars, int level = 0) {
    constexpr int mostLevels = 200;  // an anchor can make a list contain itself
    // `level` is a copy for each call, so it measures depth and not the number of nodes. The root
    // is level 1, and level 201 throws before the recursion can exhaust the stack.
    if (++level > mostLevels) {
        throw FormatError("No valid YAML in line " + std::to_string(node.Mark().line + 1) + ": it is nested too deep.");
    }
    switch (node.Type()) {
        case YAML::NodeType::Scalar:
            // Quoted texts carry the tag "!".
            return node.Tag() == "!" ? Json(node.Scalar()) : FromPlain(node.Scalar(), scalars);
        case YAML::NodeType::Sequence: {
            Json list = Json::array();
            for (const YAML::Node& entry : node) list.push_back(Convert(entry, scalars, level));
            return list;
        }
        case YAML::NodeType::Map: {
            Json members = Json::object();
            for (const auto& member : node) {
                const std::string& name = member.first.Scalar();
                // Merges are left for the second pass. emplace doesn't replace an existing member,
                // and its false result reveals the repeated name.
                if (name != "<<" && !members.emplace(name, Convert(member.second, scalars, level)).second) {
                    throw FormatError("No valid YAML in line " + std::to_string(member.first.Mark().line + 1) + ": '" +
                                      name + "' stands here twice.");
                }
            }
            // A map's own members go before those that it merges in.
            for (const auto& member : node) {
                if (member.first.Scalar() != "<<") continue;
                const Json merged = Convert(member.second, scalars, level);
                // A single map is wrapped so that one source and a list of them take the same
                // path. As emplace keeps what is there, {a: 3, <<: [{a: 1, b: 1}, {b: 2}]} gives a
                // = 3 and b = 1: own members win, then earlier sources.
                for (const Json& source : merged.is_array() ? merged : Json::array({merged})) {
                    for (const auto& [name, value] : source.items()) members.emplace(name, Json(value));
                }
            }
            return members;
        }
        default: return nullptr;
    }
}

// The words at fault, because what YAML takes for a sign may stand in the middle of a text: {text: One more try?}
std::string WordsAt(const YAML::Mark& mark, std::string_view text) {
    // An error without a position, or one at the very end of the text, has no words to show.
    if (mark.pos < 0 || static_cast<size_t>(mark.pos) >= text.size()) return {};
    const std::string_view rest = text.substr(static_cast<size_t>(mark.pos), 20);
    // Shows at most 20 bytes and stops at the end of the line; without a line break, find returns
    // npos and substr keeps everything.
    return " at '" + std::string(rest.substr(0, rest.find('\n'))) + "' (a text with such a sign needs quotes)";
}

}  // namespace

Json ParseYaml(std::string_view text, YamlScalars scalars) {
    try {
        return Convert(YAML::Load(std::string(text)), scalars);
    } catch (const YAML::Exception& error) {
        // yaml-cpp counts lines from 0, people from 1.
        throw FormatError("No valid YAML in line " + std::to_string(error.mark.line + 1) + ": " + error.msg +
                          WordsAt(error.mark, text));
    }
}

}  // namespace Engine
