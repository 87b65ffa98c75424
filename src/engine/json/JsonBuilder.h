#pragma once
#include "engine/core/Dictionary.h"
#include "engine/json/Json.h"

namespace Engine {

// A JSON object looks through all its members when it gets another one. Large ones are collected here first.
using JsonMembers = Dictionary<std::string, Json>;
Json ObjectOf(JsonMembers members);

// Puts a document together from what the library's parsers find, in a time that grows in line with its size.
class JsonBuilder {
public:
    // Reads a text or bytes. What can't be read raises the library's own `Json::exception`.
    static Json Parse(const auto& input, Json::input_format_t format) {
        JsonBuilder builder;
        Json::sax_parse(input.begin(), input.end(), &builder, format);
        return std::move(builder.document);
    }

    // The parsers call these, by these names.
    bool null() { return Add(nullptr); }
    bool boolean(bool value) { return Add(value); }
    bool number_integer(int64_t value) { return Add(value); }
    bool number_unsigned(uint64_t value) { return Add(value); }
    bool number_float(double value, const std::string&) { return Add(value); }
    bool string(std::string& value) { return Add(std::move(value)); }
    bool binary(Json::binary_t& value) { return Add(std::move(value)); }
    bool start_object(size_t) { return Begin(true); }
    bool key(std::string& name);
    bool end_object() { return End(); }
    bool start_array(size_t) { return Begin(false); }
    bool end_array() { return End(); }
    template <class Failure>
    bool parse_error(size_t, const std::string&, const Failure& failure) {
        throw failure;
    }

private:
    struct Unfinished {
        bool isObject;
        JsonMembers members;
        std::string nextName;
        Json::array_t elements;
    };

    bool Add(Json value);
    bool Begin(bool isObject);
    bool End();

    std::vector<Unfinished> unfinished;  // the innermost last
    Json document;
};

}  // namespace Engine
