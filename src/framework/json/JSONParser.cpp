/*
 * Reads JSON from the front of `rest` straight into variables whose types are known only at run
 * time. ParseValue reads into a fresh value and copies it over only on success; ParseInto picks
 * the way to read by type, and ParseAny reads by what the text holds. Both go down through the
 * same array and dictionary loops, which count their depth. A result tells a stored value from a
 * value of another type and from none at all, and each caller decides which of these is an error.
 */
#include "framework/json/JSONParser.h"

#include "engine/core/Numbers.h"
#include "engine/json/JsonText.h"
#include "framework/json/LiteJson.h"

#include <charconv>
#include <cstring>

using namespace Engine;

namespace Tambrel {

namespace {

constexpr std::string_view jsonWhiteSpace = " \t\n\v\f\r";
// A bare word, such as a number or true, ends before one of these or at the end of the text.
constexpr std::string_view jsonWordBreaks = " \t\n\v\f\r{}[],:\"";

// False when the word is no such number; the variable is 0 then.
template <class Number>
bool StoreNumberAs(std::string_view word, void* variable) {
    const std::optional<Number> read = NumberIn<Number>(word);
    const Number number = read.value_or(0);
    // The variable is known only by address, so just the bytes of the chosen number type are
    // written.
    std::memcpy(variable, &number, sizeof number);
    return read.has_value();
}

bool StoreNumber(const ValueType& type, std::string_view word, void* variable) {
    // The argument is there only for its type, and its value isn't used: an int8_t stands for
    // int8_t or uint8_t, as the sign of the type decides.
    const auto as = [&]<class Signed>(Signed) {
        return type.isSigned ? StoreNumberAs<Signed>(word, variable)
                             : StoreNumberAs<std::make_unsigned_t<Signed>>(word, variable);
    };
    if (type.kind == ValueKind::Real) {
        return type.size == sizeof(float) ? StoreNumberAs<float>(word, variable)
                                          : StoreNumberAs<double>(word, variable);
    }
    switch (type.size) {
        case 1: return as(int8_t());
        case 2: return as(int16_t());
        case 4: return as(int32_t());
        default: return as(int64_t());
    }
}

// The format has no numbers of 16 bits: those that it finds have 32.
bool TakesNumbers(const ValueType& type) {
    return type.kind == ValueKind::Real || (type.kind == ValueKind::Integer && type.size != 2);
}

bool TakesTexts(const ValueType& type) {
    return type.kind == ValueKind::Text || type.kind == ValueKind::Enumeration || type.kind == ValueKind::WrittenAsText;
}

void StoreText(const ValueType& type, std::string text, void* variable) {
    if (type.kind == ValueKind::Text) {
        *static_cast<std::string*>(variable) = std::move(text);
    } else if (type.kind == ValueKind::WrittenAsText) {
        if (!type.fromText(variable, text)) throw FormatError("'" + text + "' is no value of the wanted type.");
    } else if (const std::optional<int64_t> number = type.enumeration().Parse(text)) {
        type.enumeration().Write(variable, *number);
    } else {
        throw ArgumentError("'" + text + "' is no " + type.enumeration().Name() + ".");
    }
}

// False unless the value is of exactly that type.
bool StoreHeld(const JSONValue& value, const ValueType& type, void* variable) {
    return value.Visit([&]<class T>(const T& held) {
        // No conversion is made, so a held int isn't stored in a float.
        if (&type != ValueTypeOf<T>()) return false;
        type.copy(variable, &held);
        return true;
    });
}

void AppendAsUtf8(std::string& text, char32_t code) {
    if (code >= 0xd800 && code < 0xe000) code = 0xfffd;  // half a pair
    // The number of bytes after the first. For 0x20ac it is 2: the first byte is 0xe0 | 0x2 =
    // 0xe2, then six bits each give 0x82 and 0xac.
    const int following = code < 0x80 ? 0 : code < 0x800 ? 1 : code < 0x10000 ? 2 : 3;
    constexpr uint8_t leads[] = {0, 0xc0, 0xe0, 0xf0};
    text += static_cast<char>(leads[following] | code >> (6 * following));
    for (int i = following - 1; i >= 0; --i) text += static_cast<char>(0x80 | (code >> (6 * i) & 0x3f));
}

}  // namespace

// A text from outside must not be able to use up the stack.
class JSONParser::Nesting {
public:
    explicit Nesting(int& depth) : depth(depth) {
        // Throws before counting. A constructor that throws gets no destructor call, so the depth
        // stays right.
        if (depth >= 200) throw FormatError("The JSON is nested too deeply.");
        ++depth;
    }
    ~Nesting() { --depth; }

private:
    int& depth;
};

JSONParser::Token JSONParser::PeekToken() {
    // Only white space is dropped and the token itself stays, so peeking again gives the same
    // answer.
    rest.remove_prefix(std::min(rest.find_first_not_of(jsonWhiteSpace), rest.size()));
    if (rest.empty()) return Token::None;
    switch (rest[0]) {
        case '{': return Token::CurlyOpen;
        case '}': return Token::CurlyClose;
        case '[': return Token::SquaredOpen;
        case ']': return Token::SquaredClose;
        case ':': return Token::Colon;
        case ',': return Token::Comma;
        case '"': return Token::String;
    }
    // The first character alone decides; whether the whole word is a number shows only when it is
    // read.
    if (rest[0] == '-' || (rest[0] >= '0' && rest[0] <= '9')) return Token::Number;
    const std::string_view word = PeekWord();
    // None stands both for the end of the text and for an unknown word.
    return word == "true" ? Token::True : word == "false" ? Token::False : word == "null" ? Token::Null : Token::None;
}

// For tokens of one character.
bool JSONParser::TakeMark(Token wanted) {
    // When the mark is another one, it stays for the next caller.
    if (PeekToken() != wanted) return false;
    rest.remove_prefix(1);
    return true;
}

// Starts right at `rest`, so white space must be gone already. Before a mark the word is empty.
std::string_view JSONParser::PeekWord() const { return rest.substr(0, rest.find_first_of(jsonWordBreaks)); }

std::string_view JSONParser::TakeWord() {
    const std::string_view word = PeekWord();
    rest.remove_prefix(word.size());
    return word;
}

std::string JSONParser::TakeText() {
    // The two texts run side by side: n is at place 5 in the first, and the newline at place 5 in
    // the second.
    constexpr std::string_view escapes = "\"\\/bfnrt", meanings = "\"\\/\b\f\n\r\t";
    // Gives the first character and moves past it. At least one must be left.
    const auto take = [this] { return std::exchange(rest, rest.substr(1))[0]; };

    std::string text;
    take();  // the opening quote
    while (!rest.empty()) {
        const char letter = take();
        // A text without a closing quote ends with the input, and what was read so far is
        // returned. A backslash as the very last character is dropped.
        if (letter == '"' || (letter == '\\' && rest.empty())) break;
        if (letter != '\\') {
            text += letter;
        } else if (const char escape = take(); escape == 'u') {
            char32_t code = TakeCodeUnit();
            // Letters above 0xffff come as two units: d83d and de00 give 0x10000 + (0x3d << 10) +
            // 0x200 = 0x1f600.
            if (code >= 0xd800 && code < 0xdc00 && rest.starts_with("\\u")) {
                rest.remove_prefix(2);
                const char32_t second = TakeCodeUnit();
                const bool isPair = second >= 0xdc00 && second < 0xe000;
                // The second unit is already taken, so both are written one by one; the half pair
                // becomes 0xfffd.
                if (!isPair) AppendAsUtf8(text, code);
                code = isPair ? 0x10000 + ((code - 0xd800) << 10) + (second - 0xdc00) : second;
            }
            AppendAsUtf8(text, code);
        } else if (const size_t known = escapes.find(escape); known != escapes.npos) {
            text += meanings[known];
        } else {
            while (!rest.empty() && (rest[0] & 0xc0) == 0x80) take();  // the whole letter is dropped
        }
    }
    return text;
}

char32_t JSONParser::TakeCodeUnit() {
    uint32_t unit = 0;
    // Comparing the end pointer makes sure that all four characters were digits; from_chars would
    // also be content with fewer.
    if (rest.size() < 4 || std::from_chars(rest.data(), rest.data() + 4, unit, 16).ptr != rest.data() + 4) {
        throw FormatError("\\u needs four hexadecimal digits.");
    }
    rest.remove_prefix(4);
    return unit;
}

JSONParser::Result JSONParser::ParseValue(const ValueType& type, void* variable) {
    // The variable keeps its old value on null, on a value of another type and on an exception. A
    // nested object is replaced as a whole: members that the text doesn't name get the defaults of
    // the fresh value, not what the variable held.
    const std::shared_ptr<void> fresh = type.make();
    const Result result = ParseInto(type, fresh.get());
    if (result == Result::Stored) type.copy(variable, fresh.get());
    return result;
}

JSONParser::Result JSONParser::ParseInto(const ValueType& type, void* fresh) {
    const auto storedIf = [](bool isStored) { return isStored ? Result::Stored : Result::NoValue; };
    // The order of these checks matters. A type with a converter has to be caught before
    // JSONMembersOf, or a record among them would be read field by field.
    if (&type == ValueTypeOf<JSONValue>()) return storedIf((*static_cast<JSONValue*>(fresh) = ParseAny()).IsPresent());
    if (type.kind == ValueKind::Bool || LiteJson::JsonConverters().Contains(&type)) {
        const JSONValue value = ParseAny();
        if (!value.IsPresent()) return Result::NoValue;
        // The converter was chosen by the "__type" in the text, so it may have made a value of
        // another type than the wanted one.
        return StoreHeld(value, type, fresh) ? Result::Stored : Result::OtherType;
    }
    if (const auto members = JSONMembersOf(type, fresh)) return ParseMembers(*members);

    const Token token = PeekToken();
    switch (type.kind) {
        // The optional is filled first and its content is read in place. On null the result is
        // NoValue, so ParseValue throws the filled one away.
        case ValueKind::Optional: type.resize(fresh, 1); return ParseInto(*type.element(), type.at(fresh, 0));
        // A broken array counts as no value, so the elements read up to there are dropped with the
        // fresh list.
        case ValueKind::List: return token == Token::SquaredOpen ? storedIf(ParseArray(type, fresh)) : Skip();
        case ValueKind::Dictionary: return token == Token::CurlyOpen ? storedIf(ParseDictionary(type, fresh)) : Skip();
        case ValueKind::AnyEnumeration:
        case ValueKind::Gradient:
        case ValueKind::Json:
        case ValueKind::Asset: return ParseAsEngineJson(type, fresh);
        default: break;
    }
    if (token == Token::String && TakesTexts(type)) {
        StoreText(type, TakeText(), fresh);
    } else if (token == Token::Number && TakesNumbers(type)) {
        // The result isn't asked for: a word that can't be read as this type stores 0.
        StoreNumber(type, TakeWord(), fresh);
    } else if (token == Token::Number && type.kind == ValueKind::Enumeration) {
        type.enumeration().Write(fresh, NumberIn<int>(TakeWord()).value_or(0));
    } else {
        // The value doesn't fit, but it must still be taken, or the next token would be read from
        // the middle of it.
        return Skip();
    }
    return Result::Stored;
}

// For the kinds of values that the format has no form of its own for.
JSONParser::Result JSONParser::ParseAsEngineJson(const ValueType& type, void* fresh) {
    const std::string_view before = rest;
    if (Skip() == Result::NoValue) return Result::NoValue;
    // Skip moves `rest` past the value, and the difference in length is its text: from "[1,2],3"
    // with ",3" left, 7 - 2 = 5 characters go to the engine.
    Engine::Details::FromText({&type, nullptr, fresh}, before.substr(0, before.size() - rest.size()));
    return Result::Stored;
}

// Reads the value and drops it, to tell one of the wrong type from null.
JSONParser::Result JSONParser::Skip() { return ParseAny().IsPresent() ? Result::OtherType : Result::NoValue; }

JSONValue JSONParser::ParseAny() {
    switch (PeekToken()) {
        case Token::String: return {TakeText()};
        case Token::True:
        case Token::False: return {TakeWord() == "true"};
        case Token::Number: {
            const std::string_view word = TakeWord();
            // The point decides the type: 1.5 is held as a float, 15 as an int.
            if (word.find('.') != word.npos) return {NumberIn<float>(word).value_or(0)};
            return {NumberIn<int>(word).value_or(0)};
        }
        case Token::SquaredOpen: {
            JSONValue::Array array;
            // The elements are JSONValues, so each comes back to ParseAny through ParseElement and
            // ParseValue.
            if (!ParseArray(*ValueTypeOf<JSONValue::Array>(), &array)) return {};
            return {std::move(array)};
        }
        case Token::CurlyOpen: {
            JSONValue::Members members;
            if (!ParseDictionary(*ValueTypeOf<JSONValue::Members>(), &members)) return {};
            // Looked up only when the object is complete, so "__type" may stand anywhere in it.
            // Inner objects are converted before outer ones. An object without a known name stays
            // plain members.
            const JSONValue* named = members.Find(JSONCustomConverter::TypeMember);
            const std::string* typeName = named ? named->As<std::string>() : nullptr;
            const auto* converter = typeName ? LiteJson::JsonConvertersString().Find(*typeName) : nullptr;
            return converter ? (*converter)->Deserialize(members) : JSONValue::Of(std::move(members));
        }
        case Token::Null:
        // An unknown word is taken as well and counts as null.
        case Token::None: TakeWord(); return {};
        // The colon stays where it is, which the array loop has to allow for.
        case Token::Colon: return {};
        case Token::CurlyClose:
        case Token::SquaredClose:
        case Token::Comma: rest.remove_prefix(1); return {};
    }
    return {};
}

JSONParser::Result JSONParser::ParseMembers(const std::vector<JSONMember>& members) {
    if (PeekToken() != Token::CurlyOpen) return Skip();
    const Nesting nesting(depth);
    while (!TakeMark(Token::CurlyClose)) {
        // The first round takes the opening brace. Commas are skipped wherever they stand, so a
        // missing or trailing one does no harm.
        if (TakeMark(Token::CurlyOpen) || TakeMark(Token::Comma)) continue;
        if (PeekToken() != Token::String) return Result::NoValue;
        const std::string name = TakeText();
        if (!TakeMark(Token::Colon)) return Result::NoValue;
        // The first member of that name wins, which for a class is its own field before one of a
        // base.
        const auto member = std::ranges::find(members, std::string_view(name), &JSONMember::name);
        // The result is ignored, so a member of another type leaves its variable alone and reading
        // goes on. A name that comes twice is stored twice, and the later value stays.
        if (member != members.end()) ParseValue(*member->type, member->variable);
        else Skip();
    }
    return Result::Stored;
}

bool JSONParser::ParseArray(const ValueType& type, void* list) {
    const Nesting nesting(depth);
    TakeMark(Token::SquaredOpen);
    while (!TakeMark(Token::SquaredClose)) {
        if (TakeMark(Token::Comma)) continue;
        // At the end of the text and before a colon, ParseElement would take nothing, and the loop
        // would add elements without end.
        if (PeekToken() == Token::None || PeekToken() == Token::Colon) return false;
        const size_t position = type.count(list);
        // The list grows first and the address is asked for afterwards, as growing may move the
        // elements.
        type.resize(list, position + 1);
        ParseElement(*type.element(), type.at(list, position));
    }
    return true;
}

bool JSONParser::ParseDictionary(const ValueType& type, void* dictionary) {
    const Nesting nesting(depth);
    TakeMark(Token::CurlyOpen);
    while (!TakeMark(Token::CurlyClose)) {
        if (TakeMark(Token::Comma)) continue;
        const std::shared_ptr<void> key = type.key()->make();
        // This also ends the loop when the text stops early, since no key can be read then.
        if (!ParseKey(*type.key(), key.get()) || !TakeMark(Token::Colon)) return false;
        ParseElement(*type.element(), type.add(dictionary, key.get()));
    }
    return true;
}

// Unlike a value, a key is converted: 1 may be a text, and "1" a number.
bool JSONParser::ParseKey(const ValueType& type, void* key) {
    const Token token = PeekToken();
    if (token == Token::String && (type.kind == ValueKind::Integer || type.kind == ValueKind::Real)) {
        const std::string text = TakeText();
        // For a value a bad number becomes 0, but here it throws, as several bad keys would
        // otherwise fall together on 0.
        if (!StoreNumber(type, text, key)) throw FormatError("The key '" + text + "' is no number of its type.");
    } else if (token == Token::Number && type.kind == ValueKind::Integer) {
        StoreNumber(type, TakeWord(), key);
    } else if ((token == Token::Number || token == Token::True || token == Token::False) &&
               type.kind == ValueKind::Text) {
        // The word is kept as written, so the key 1.50 becomes the text "1.50".
        StoreText(type, std::string(TakeWord()), key);
    } else {
        // The key was made fresh by the caller, so it can be read in place without ParseValue and
        // its copy.
        const Result result = ParseInto(type, key);
        if (result == Result::OtherType) throw InvalidCast("A key is not of its dictionary's type.");
        return result == Result::Stored;
    }
    return true;
}

// One without a value has the default of its type.
void JSONParser::ParseElement(const ValueType& type, void* element) {
    // ParseValue leaves the element alone on null, so the default has to be there first:
    // [1,null,3] gives 1, the default and 3.
    type.copy(element, type.make().get());
    // Stricter than ParseMembers, which passes over a value of another type.
    if (ParseValue(type, element) == Result::OtherType) throw ArgumentError("A value is not of its collection's type.");
}

}  // namespace Tambrel
