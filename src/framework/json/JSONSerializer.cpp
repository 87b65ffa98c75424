#include "framework/json/JSONSerializer.h"

#include "engine/core/Text.h"
#include "engine/json/JsonText.h"
#include "engine/text/Format.h"
#include "framework/json/JSONMembers.h"
#include "framework/json/LiteJson.h"

#include <bit>
#include <charconv>
#include <cmath>

using namespace Engine;

namespace Tambrel {

namespace {

// Takes the first letter off UTF-8 text. A byte that begins none reads as the replacement character.
char32_t TakeCodePoint(std::string_view& text) {
    const auto first = static_cast<uint8_t>(text[0]);
    const auto length = static_cast<size_t>(std::countl_one(first));
    text.remove_prefix(1);
    if (length == 0) return first;
    if (length == 1 || length > 4) return 0xfffd;
    char32_t code = first & (0x7f >> length);
    for (size_t i = 1; i < length; ++i) {
        if (text.empty() || (text[0] & 0xc0) != 0x80) return 0xfffd;
        code = code << 6 | (text[0] & 0x3f);
        text.remove_prefix(1);
    }
    return code <= 0x10ffff ? code : 0xfffd;
}

std::string QuotedInAscii(std::string_view text) {
    constexpr std::u32string_view special = U"\"\\\b\t\n\f\r";
    constexpr std::string_view escapes = "\"\\btnfr";
    const auto unit = [](char32_t code) { return "\\u" + ToLower(FormatNumber(static_cast<uint32_t>(code), "X4")); };

    std::string quoted = "\"";
    while (!text.empty()) {
        const char32_t code = TakeCodePoint(text);
        if (const size_t found = special.find(code); found != special.npos) quoted += {'\\', escapes[found]};
        else if (code >= 32 && code <= 126) quoted += static_cast<char>(code);
        else if (code < 0x10000) quoted += unit(code);
        else quoted += unit(0xd800 + ((code - 0x10000) >> 10)) + unit(0xdc00 + (code & 0x3ff));
    }
    return quoted + '"';
}

// An exponent only where it must be: without a type to go by, the reader takes 1e+05 for 0.
template <class Real>
std::string RealAsJson(Real number) {
    if (!std::isfinite(number)) return QuotedInAscii(ToText(number));
    if (number != 0 && (std::abs(number) < 1e-7 || std::abs(number) >= 1e15)) return ToText(number);
    char text[48];
    return {text, std::to_chars(text, text + sizeof text, number, std::chars_format::fixed).ptr};
}

class LiteJsonWriter {
public:
    std::string Value(const ValueType& type, const void* value) const {
        auto* variable = const_cast<void*>(value);  // the descriptions serve readers as well
        if (&type == ValueTypeOf<JSONValue>()) return Any(*static_cast<const JSONValue*>(value));
        if (&type == ValueTypeOf<char>()) return QuotedInAscii({static_cast<const char*>(value), 1});
        if (const auto* converter = LiteJson::JsonConverters().Find(&type))
            return Any(JSONValue::Of((*converter)->Serialize(value)));
        if (const auto members = JSONMembersOf(type, variable)) return Members(*members);

        switch (type.kind) {
            case ValueKind::Text: return QuotedInAscii(*static_cast<const std::string*>(value));
            case ValueKind::WrittenAsText: return QuotedInAscii(type.toText(value));
            case ValueKind::Real:
                if (type.size == sizeof(float)) return RealAsJson(*static_cast<const float*>(value));
                return RealAsJson(*static_cast<const double*>(value));
            case ValueKind::Enumeration: return EnumerationValue(type, value);
            case ValueKind::Optional: return type.count(value) ? Value(*type.element(), type.at(variable, 0)) : none;
            case ValueKind::List: return "[" + Entries(type, variable) + "]";
            case ValueKind::Dictionary: return "{" + Entries(type, variable) + "}";
            default: return Engine::Details::ToText({&type, nullptr, variable}, {});  // as the engine's JSON has it
        }
    }

    std::string Members(const std::vector<JSONMember>& members) const {
        std::vector<std::string> written;
        for (const JSONMember& member : members) {
            const std::string value = Value(*member.type, member.variable);
            if (value != none) written.push_back(QuotedInAscii(member.name) + ":" + value);
        }
        return "{" + Join(written, ",") + "}";
    }

private:
    static constexpr const char* none = "null";

    std::string Any(const JSONValue& value) const {
        return value.Visit([this]<class T>(const T& held) -> std::string {
            if constexpr (std::is_same_v<T, std::monostate>) return none;
            else return Value(*ValueTypeOf<T>(), &held);
        });
    }

    std::string EnumerationValue(const ValueType& type, const void* value) const {
        const int64_t number = type.enumeration().Read(value);
        return hasEnumerationNames ? QuotedInAscii(type.enumeration().NameOf(number)) : std::to_string(number);
    }

    // A key is written like any other value, so numbers stand bare.
    std::string Entries(const ValueType& type, void* collection) const {
        std::string written;
        for (size_t i = 0; i < type.count(collection); ++i) {
            if (i > 0) written += ',';
            if (type.key) written += Value(*type.key(), type.keyAt(collection, i)) + ":";
            written += Value(*type.element(), type.at(collection, i));
        }
        return written;
    }

    const bool hasEnumerationNames = JSONSerializer::SerializeEnumAsString.exchange(false);
};

}  // namespace

std::string JSONSerializer::Serialize(const ValueType& type, const void* value) {
    return LiteJsonWriter().Value(type, value);
}

std::string JSONSerializer::Serialize(const Class& type, const void* object) {
    return LiteJsonWriter().Members(JSONMembersOf(type, const_cast<void*>(object)));
}

}  // namespace Tambrel
