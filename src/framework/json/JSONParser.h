#pragma once
#include "framework/json/JSONMembers.h"
#include "framework/json/JSONValue.h"

namespace Tambrel {

// The reader of LiteJson, for one value at the start of a text.
class JSONParser {
public:
    enum class Result {
        NoValue,    // null, or text that can't be understood
        Stored,     // the variable has it
        OtherType,  // a good value that the variable can't hold
    };

    explicit JSONParser(std::string_view text) : rest(text) {}

    // Only Stored changes the variable.
    Result ParseValue(const Engine::ValueType& type, void* variable);
    // Sets the members that the text names, also when it breaks off after them.
    Result ParseMembers(const std::vector<JSONMember>& members);

private:
    enum class Token {
        None,
        CurlyOpen,
        CurlyClose,
        SquaredOpen,
        SquaredClose,
        Colon,
        Comma,
        String,
        Number,
        True,
        False,
        Null,
    };
    class Nesting;

    Token PeekToken();
    bool TakeMark(Token wanted);
    std::string_view PeekWord() const;
    std::string_view TakeWord();
    std::string TakeText();
    char32_t TakeCodeUnit();

    Result ParseInto(const Engine::ValueType& type, void* fresh);
    Result ParseAsEngineJson(const Engine::ValueType& type, void* fresh);
    Result Skip();
    JSONValue ParseAny();
    bool ParseArray(const Engine::ValueType& type, void* list);
    bool ParseDictionary(const Engine::ValueType& type, void* dictionary);
    bool ParseKey(const Engine::ValueType& type, void* key);
    void ParseElement(const Engine::ValueType& type, void* element);

    std::string_view rest;
    int depth = 0;
};

}  // namespace Tambrel
