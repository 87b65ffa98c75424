#include "engine/json/Json.h"

#include "engine/core/Errors.h"
#include "engine/core/Text.h"
#include "engine/json/JsonBuilder.h"
#include "engine/json/ValueReader.h"
#include "engine/json/ValueWriter.h"

#include <cmath>

namespace Engine {

namespace {

void StartLine(int indent, int depth, std::string& to) {
    if (indent < 0) return;
    to += '\n';
    to.append(static_cast<size_t>(indent * depth), ' ');
}

// The library's own printer writes some numbers with more digits than they need.
void Print(const Json& json, int indent, int depth, std::string& to) {
    if (json.is_number_float()) {
        const auto number = json.get<double>();
        const std::string text = std::isfinite(number) ? ToText(number) : "null";
        to += text;
        if (text.find_first_not_of("-0123456789") == std::string::npos) to += ".0";  // stays a number with decimals
    } else if (json.is_primitive() || json.empty()) {
        // Texts may come from anywhere; a broken letter is replaced instead of losing the whole document.
        to += json.dump(-1, ' ', false, Json::error_handler_t::replace);
    } else {
        const bool isObject = json.is_object();
        to += isObject ? '{' : '[';
        bool isFirst = true;
        for (const auto& [name, value] : json.items()) {
            if (!std::exchange(isFirst, false)) to += ',';
            StartLine(indent, depth + 1, to);
            if (isObject) {
                Print(name, indent, depth, to);
                to += indent < 0 ? ":" : ": ";
            }
            Print(value, indent, depth + 1, to);
        }
        StartLine(indent, depth, to);
        to += isObject ? '}' : ']';
    }
}

// Whatever walks over a document later goes as deep as it is nested. The parser could tell the depth to a callback, but
// with one it looks through a whole list after each object in it.
void RefuseDeepNesting(std::string_view text) {
    constexpr int mostLevels = 200;
    int depth = 0;
    bool isInText = false;
    for (size_t i = 0; i < text.size(); ++i) {
        const char letter = text[i];
        if (letter == '"') isInText = !isInText;
        else if (isInText) i += letter == '\\';
        else if (letter == ']' || letter == '}') --depth;
        else if (letter == '[' || letter == '{') ++depth;
        if (depth > mostLevels) throw FormatError("No valid JSON: it is nested too deep.");
    }
}

}  // namespace

template <>
const ValueType* ValueTypeOf<Json>() {
    static constexpr ValueType type = Details::BasicType<Json>(ValueKind::Json);
    return &type;
}

Json ParseJson(std::string_view text) {
    RefuseDeepNesting(text);
    try {
        return JsonBuilder::Parse(text, Json::input_format_t::json);
    } catch (const Json::parse_error& error) {
        const auto line = 1 + std::ranges::count(text.substr(0, std::min(error.byte, text.size())), '\n');
        std::string_view reason = error.what();
        if (const size_t start = reason.find(": "); start != std::string_view::npos) reason.remove_prefix(start + 2);
        throw FormatError("No valid JSON in line " + std::to_string(line) + ": " + std::string(reason));
    } catch (const Json::exception& error) {  // a number too large for any type
        throw FormatError("No valid JSON: " + std::string(error.what()));
    }
}

std::string PrintJson(const Json& json, bool isIndented) {
    std::string text;
    Print(json, isIndented ? 2 : -1, 0, text);
    return text;
}

Json Details::ToJson(const DescribedValue& value, const JsonStyle& style) {
    if (value.type) return WriteValue(*value.type, value.start, style);
    return WriteFields(*value.objectClass, value.start, style);
}

void Details::FromJson(const DescribedValue& value, const Json& json) {
    ValueReader reader;
    if (value.type) reader.ReadValue(*value.type, value.start, json);
    else reader.ReadFields(*value.objectClass, value.start, json);
    reader.ThrowProblems();
}

std::string Details::ToText(const DescribedValue& value, const JsonStyle& style) {
    return PrintJson(ToJson(value, style), style.isIndented);
}
void Details::FromText(const DescribedValue& value, std::string_view text) { FromJson(value, ParseJson(text)); }

}  // namespace Engine
