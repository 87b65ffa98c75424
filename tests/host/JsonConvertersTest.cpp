/*
 * Runs colours and vectors through their JSON converters in both directions and checks which types
 * and which forms of text are refused. ReadThrough parses a text and lets a converter fill a typed
 * value; ExpectConverted builds on it to check the claim on the type, the written JSON and the
 * value read back.
 */
#include "engine/json/Json.h"
#include "framework/extensions/ColorExtension.h"
#include "host/serialization/JsonConverters.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Host;

namespace {

template <class T>
T ReadThrough(const JsonConverter& converter, std::string_view text) {
    // Starts from something other than zero, so that a converter which leaves its target alone
    // can't pass the test for null.
    T value{1};
    converter.ReadJson(ParseJson(text), *ValueTypeOf<T>(), &value);
    return value;
}

template <class T>
void ExpectConverted(const JsonConverter& converter, const T& value, const std::string& text) {
    EXPECT_TRUE(converter.CanConvert(*ValueTypeOf<T>())) << text;
    EXPECT_EQ(converter.WriteJson(*ValueTypeOf<T>(), &value), ParseJson(text));
    EXPECT_TRUE(ReadThrough<T>(converter, text) == value) << text;
}

}  // namespace

TEST(JsonConverters, WhatWasWrittenReadsBack) {
    ExpectConverted(ColorConverter(), Colour{1, 0.5f, 0, 1}, R"({"a": 1, "r": 1, "g": 0.5, "b": 0})");
    // Bytes are written as fractions of 255, so 51 becomes 0.2 and reads back as 51.
    ExpectConverted(ColorConverter(), Tambrel::Color32{255, 0, 51, 255}, R"({"a": 1, "r": 1, "g": 0, "b": 0.2})");
    ExpectConverted(VectorConverter(), Vector2(1, 2), R"({"x": 1, "y": 2})");
    ExpectConverted(VectorConverter(), Vector3(1, 2, 3), R"({"x": 1, "y": 2, "z": 3})");
    ExpectConverted(VectorConverter(), Vector4(1, 2, 3, 4), R"({"x": 1, "y": 2, "z": 3, "w": 4})");
}

TEST(JsonConverters, NullIsZeroAndOtherFormsAreRefused) {
    EXPECT_TRUE(ReadThrough<Colour>(ColorConverter(), "null") == Colour::Clear);
    EXPECT_TRUE(ReadThrough<Vector2>(VectorConverter(), "null") == Vector2(0));
    // The fourth text lacks members for both kinds. The last names all of them, but b and y hold
    // objects instead of numbers.
    for (const char* text : {"[1, 1, 1, 1]", "\"red\"", "1", R"({"r": 1, "x": 1})",
                             R"({"a": 1, "r": 1, "g": 1, "b": {}, "x": 1, "y": {}})"}) {
        EXPECT_THROW(ReadThrough<Colour>(ColorConverter(), text), FormatError) << text;
        EXPECT_THROW(ReadThrough<Vector2>(VectorConverter(), text), FormatError) << text;
    }

    const int number = 5;
    // The two differ on a type they don't handle: the colour converter throws, the vector
    // converter writes null.
    EXPECT_THROW(ColorConverter().WriteJson(*ValueTypeOf<int>(), &number), InvalidCast);
    EXPECT_TRUE(VectorConverter().WriteJson(*ValueTypeOf<int>(), &number).is_null());
    // The second flag governs Vector3, so switching it off withdraws the claim on that type.
    EXPECT_FALSE(VectorConverter(true, false, true).CanConvert(*ValueTypeOf<Vector3>()));
}
