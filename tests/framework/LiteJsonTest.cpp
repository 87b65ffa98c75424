/*
 * Fixes the exact JSON text that LiteJson writes and how leniently it reads. StoredThing and
 * StoredShot describe their fields to the serializer, and the tests compare whole strings, so
 * member order, number format and escapes are part of what is expected. Untyped reading is checked
 * by writing the result out again, so a mismatch there can come from either direction.
 */
#include "framework/json/LiteJson.h"

#include "engine/core/Log.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

namespace {

ENGINE_ENUM(Ammunition, int, Anvil = 0, Piano = 3)

struct StoredThing {
    static void Describe(Describer<StoredThing>& type) { ENGINE_FIELDS(StoredThing, id); }
    int id = 0;
};

struct StoredShot : StoredThing {
    static void Describe(Describer<StoredShot>& type) {
        // The base is described first, yet its id is expected last in the written text.
        type.Base<StoredThing>();
        ENGINE_FIELDS(StoredShot, metres, hits, toy, remark, at);
    }
    double metres = 0;
    int16_t hits = 7;
    Ammunition toy = Ammunition::Piano;
    std::optional<std::string> remark;
    Vector2 at{0.1f, 100000};
};

using TextsByName = Dictionary<std::string, std::string>;

}  // namespace

TEST(LiteJsonTest, WritesCompactAscii) {
    EXPECT_EQ(LiteJson::Serialize(TextsByName{{"a", "x"}, {"b", "y/"}}), R"({"a":"x","b":"y/"})");
    EXPECT_EQ(LiteJson::Serialize("\t\"é\x7f😀"), R"("\t\"\u00e9\u007f\ud83d\ude00")");
    // The empty optional remark is left out entirely instead of being written as null.
    EXPECT_EQ(LiteJson::Serialize(StoredShot()), R"({"metres":0,"hits":7,"toy":3,"at":{"x":0.1,"y":100000},"id":0})");

    // The flag covers a single Serialize call: the list gets names, and the call after it writes 3
    // again.
    JSONSerializer::SerializeEnumAsString = true;
    EXPECT_EQ(LiteJson::Serialize(std::vector{Ammunition::Piano, Ammunition::Anvil}), R"(["Piano","Anvil"])");
    EXPECT_EQ(LiteJson::Serialize(Ammunition::Piano), "3");

    EXPECT_EQ(LiteJson::Serialize(0.1f) + LiteJson::Serialize(int64_t{1} << 40) + LiteJson::Serialize(nullptr),
              "0.11099511627776null");
    const LogCapture log;
    LiteJson::SerializeTest(std::vector{1, 2});
    EXPECT_EQ(log.Contains("[1,2]"), CustomDebug::Enable);

    const Dictionary<int, std::string> byNumber{{1, "x"}};
    // Number keys are written bare. Reading takes them bare or quoted, and as both forms mean key
    // 1, the later "x" replaces "old".
    EXPECT_EQ(LiteJson::Serialize(byNumber), R"({1:"x"})");
    EXPECT_EQ((LiteJson::Deserialize<Dictionary<int, std::string>>(R"({1:"old","1":"x"})")), byNumber);
}

TEST(LiteJsonTest, ReadsWithoutATypeAndForgives) {
    const struct {
        const char* text;
        const char* read;
    } cases[] = {
        {R"( {"a": 1, "b": 2.5, "c": [1, "x", null], "d": null} and more)",
         R"({"a":1,"b":2.5,"c":[1,"x",null],"d":null})"},
        {"12345678901", "0"},
        {"1e5", "0"},
        {R"("\u0041\q\ud83d\ude00\ud83d")", R"("A\ud83d\ude00\ufffd")"},
        {R"("torn\)", R"("torn")"},
        {"[,true,,false,]", "[true,false]"},
        {" ", "null"},
        {"[1, 2", "null"},
        {"[1:2]", "null"},
        {R"({"a" 1})", "null"},
        {"[what]", "null"},
    };
    for (const auto& c : cases) EXPECT_EQ(LiteJson::Serialize(LiteJson::Deserialize(c.text)), c.read) << c.text;
}

TEST(LiteJsonTest, DropsMembersOfAnotherType) {
    // The unknown member is skipped, and id keeps 0 because "9" is a string. The int16_t hits
    // keeps its 7 although 5 would fit, whereas the double metres accepts a whole number.
    const auto shot = LiteJson::Deserialize<StoredShot>(
        R"({"new":{"a":[1]},"metres":5,"hits":5,"id":"9","toy":"Anvil","remark":"far"})");
    EXPECT_EQ(LiteJson::Serialize(shot),
              R"({"metres":5,"hits":7,"toy":0,"remark":"far","at":{"x":0.1,"y":100000},"id":0})");
}

TEST(LiteJsonTest, RefusesWhatCannotBeTheType) {
    EXPECT_THROW(LiteJson::Deserialize<TextsByName>(R"({"a":true})"), ArgumentError);
    EXPECT_THROW(LiteJson::Deserialize<Ammunition>(R"("Sofa")"), ArgumentError);
    EXPECT_THROW(LiteJson::Deserialize<int>("[1]"), InvalidCast);
    EXPECT_THROW(LiteJson::Deserialize(R"("\u00zz")"), FormatError);
    EXPECT_THROW(LiteJson::Deserialize(R"({"__type":"DateTime"})"), FormatError);
    // Deep nesting must end in an exception, not in an exhausted stack.
    EXPECT_THROW(LiteJson::Deserialize(std::string(100000, '[')), FormatError);
}

TEST(LiteJsonTest, DatesAndCurvesNameTheirType) {
    const DateTime noon(std::chrono::year(2024) / 7 / 5, std::chrono::hours(12), DateTime::Kind::Universal);
    // The text holds whole seconds, so the 700 ms are lost and the value read back equals noon.
    const std::string dates = LiteJson::Serialize(std::vector{noon + std::chrono::milliseconds(700)});
    EXPECT_EQ(dates, R"([{"__type":"DateTime","iso":"2024-07-05T12:00:00Z"}])");
    EXPECT_EQ(LiteJson::Deserialize<std::vector<DateTime>>(dates), std::vector{noon});

    // An infinite tangent and very small and large values must survive the round trip unchanged.
    const Curve step({{.time = 0, .value = 0.00001f, .outTangent = INFINITY},
                      {.time = 2, .value = 100000, .inWeight = 0.5f, .weights = Curve::Weights::In}});
    EXPECT_EQ(LiteJsonConvert::DeserializeObject<Curve>(LiteJsonConvert::SerializeObject(step)), step);

    // Both maps must hold the same converters, and a converter may accept just the name and type
    // it is registered under.
    for (const auto& [name, converter] : LiteJson::JsonConvertersString()) {
        for (const auto& [type, another] : LiteJson::JsonConverters()) {
            EXPECT_EQ(converter->IsCanBeDeserialized(*type), converter == another) << name;
            EXPECT_EQ(another->IsCanBeDeserialized(name), converter == another) << name;
        }
    }
}
