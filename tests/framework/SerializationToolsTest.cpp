/*
 * Checks how values, object differences and CSV tables become text and are read back. The two
 * tuning types, one derived from the other, supply marked and unmarked fields for the comparison.
 * The table test also works on real files and moves the working directory for a moment.
 */
#include "TestFolder.h"
#include "engine/core/Log.h"
#include "engine/json/JsonText.h"
#include "engine/storage/Files.h"
#include "framework/diagnostics/CustomDebug.h"
#include "framework/json/JSONValue.h"
#include "framework/serialization/CSVReader.h"
#include "framework/serialization/EditorAttributes.h"
#include "framework/serialization/FieldAttributes.h"
#include "framework/serialization/JSONSerializedValue.h"
#include "framework/serialization/SerializeUtility.h"
#include "framework/serialization/SerializedValue.h"
#include "framework/startup/InitializationStatus.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

namespace {

struct WheelTuning {
    static void Describe(Describer<WheelTuning>& type) {
        ENGINE_FIELDS(WheelTuning, speed, grit);
        type.Mark(FieldAttributes().On("speed", OverrideAttribute()));
    }
    float speed = 1;
    int grit = 80;
};
ENGINE_REGISTER(WheelTuning);

struct BossWheelTuning : WheelTuning {
    static void Describe(Describer<BossWheelTuning>& type) {
        type.Base<WheelTuning>();
        ENGINE_FIELDS(BossWheelTuning, paint, teeth);
        type.Mark(FieldAttributes().On("paint", OverrideAttribute()).On("teeth", OverrideAttribute()));
    }
    std::string paint;
    int teeth = 0;
};

}  // namespace

TEST(SerializationToolsTest, CarriesMarkedDifferencesToAnotherObject) {
    BossWheelTuning tuned, other;
    tuned.speed = 2.5f;
    tuned.grit = 120;
    tuned.paint = "red";
    std::string found;
    // The changed object is the second argument. paint (empty to red) and speed (1 to 2.5) are
    // reported, the derived type's own field first. teeth is marked but equal in both, and grit
    // differs, 120 against 80, but has no mark.
    for (const SerializedField& field : SerializeUtility::DiffFields(other, tuned, typeid(OverrideAttribute))) {
        found += field.field + "=" + field.jsonValue + " ";
        field.ApplyValue(&other);
    }
    EXPECT_EQ(found, "paint=\"red\" speed=2.5 ");
    EXPECT_TRUE(FieldAttributes::Find<OverrideAttribute>(ClassOf<BossWheelTuning>(), "speed")) << "from its base";
    EXPECT_FALSE(FieldAttributes::Find<OverrideAttribute>(ClassOf<BossWheelTuning>(), "grit"));
    EXPECT_EQ(other.paint, "red");
    // A JSON string doesn't fit a float field, so applying it leaves the earlier 2.5 in place and
    // doesn't throw.
    SerializedField{"speed", "\"fast\""}.ApplyValue(&other);
    EXPECT_EQ(other.speed, 2.5f);
}

TEST(SerializationToolsTest, AValueOfAnyTypeComesBackAsWhatItWas) {
    const auto reload = [](const JSONSerializedValue& value) {
        return FromJsonText<JSONSerializedValue>(ToJsonText(value));
    };
    JSONSerializedValue value;
    EXPECT_EQ(reload(value).Value<JSONValue>(), nullptr);

    value.SetValue(WheelTuning());
    // The held object is changed after SetValue, so the text must be written from its present
    // state: 40, not the default 80.
    value.Value<WheelTuning>()->grit = 40;
    value = reload(value);
    ASSERT_NE(value.Value<WheelTuning>(), nullptr);
    EXPECT_EQ(value.Value<WheelTuning>()->grit, 40);

    value.SetValue(std::string("long"));
    EXPECT_EQ(ToJsonText(value), R"({"type":"string","json":"\"long\""})");
    EXPECT_EQ(*reload(value).Value<std::string>(), "long");
    value.SetValue(std::vector{1, 2});
    EXPECT_NE(reload(value).Value<JSONValue>(), nullptr);
}

TEST(SerializationToolsTest, ASimpleValueKeepsItsKind) {
    // An enum is kept as an integer, and Warning comes back as 3. Once the kind is set, a float is
    // refused instead of converted.
    SerializedValue status(InitializationStatus::Warning, "status");
    EXPECT_EQ(status.parameterType, SerializedType::Integer);
    EXPECT_EQ(std::get<int>(FromJsonText<SerializedValue>(ToJsonText(status)).Value()), 3);
    EXPECT_THROW(status.SetValue(1.5f), InvalidCast);
    EXPECT_THROW(status.SetParameterType(*ValueTypeOf<Colour>()), KeyMissing);

    const Ref<Object> none;
    const std::pair<SerializedValue, SerializedType> cases[] = {
        {{true, ""}, SerializedType::Boolean},         {{0.5f, ""}, SerializedType::Float},
        {{std::string(), ""}, SerializedType::String}, {{none, ""}, SerializedType::ObjectReference},
        {{Vector2(1), ""}, SerializedType::Vector2},   {{Vector3(1), ""}, SerializedType::Vector3},
    };
    for (const auto& [value, type] : cases) EXPECT_EQ(value.parameterType, type);
}

TEST(SerializationToolsTest, SplitsTables) {
    const std::string json = R"({"a":"x","b":[1,2]})";
    // An empty field counts at the start or in the middle but not at the end: "a,,b" gives three
    // fields, "a," gives one. The JSON has commas and quotes of its own and must still stay one
    // field.
    const struct {
        std::string line;
        std::vector<std::string> fields;
    } cases[] = {
        {"", {}},
        {"a,,b", {"a", "", "b"}},
        {",a", {"", "a"}},
        {"a,", {"a"}},
        {"key," + CSVReader::GetJsonStringWithCsvFormat(json), {"key", json}},
    };
    for (const auto& c : cases) EXPECT_EQ(CSVReader::SplitCsvLine(c.line), c.fields) << c.line;

    const TestFolder folder;
    const std::string file = std::string(folder) + "/texts.csv";
    // Rows go in, columns come out. The row with [@comment] is dropped, and the other two are read
    // as the columns {a, b} and {1, empty}, padded with empty cells to three columns of four.
    CSVReader::SaveCSV({{"a", "1"}, {"x", "[@comment]"}, {"b", ""}}, file);
    EXPECT_EQ(CSVReader::SplitCsvGrid(Files::ReadText(file)),
              (CSVReader::Grid{{"a", "b", "", ""}, {"1", "", "", ""}, {"", "", "", ""}}));
    const LogCapture log;
    CSVReader::DebugOutputGrid({{"a", "", ""}, {"1", "2", ""}, {"", "", ""}});
    EXPECT_EQ(log.Contains("a, 1, "), CustomDebug::Enable);

    // SaveLineToCSV gets a bare name and looks for the file below the working directory. That
    // directory belongs to the whole process, so it is put back for whatever runs next.
    const std::filesystem::path before = std::filesystem::current_path();
    folder.Write("Assets/Resources/Texts/more.csv", "a,1\n");
    std::filesystem::current_path(std::string(folder));
    CSVReader::SaveLineToCSV("b", "2", "more");
    std::filesystem::current_path(before);
    EXPECT_EQ(Files::ReadText(folder / "Assets/Resources/Texts/more.csv"), "a,1\nb,2\n");
}
