#include "engine/core/Base64.h"
#include "engine/core/Csv.h"
#include "engine/core/DateTime.h"
#include "engine/core/Digest.h"
#include "engine/core/Errors.h"
#include "engine/core/TextPattern.h"
#include "engine/json/Bson.h"

#include <gtest/gtest.h>

using namespace Engine;

namespace {

std::vector<uint8_t> Bytes(std::string_view text) { return {text.begin(), text.end()}; }

}  // namespace

TEST(Base64, TurnsBytesIntoLettersAndBack) {
    const std::pair<const char*, const char*> cases[] = {
        {"", ""}, {"f", "Zg=="}, {"fo", "Zm8="}, {"foo", "Zm9v"}, {"foob", "Zm9vYg=="}, {"\xff\xfe\xfb", "//77"},
    };
    for (const auto& [bytes, text] : cases) {
        EXPECT_EQ(ToBase64(Bytes(bytes)), text);
        EXPECT_EQ(FromBase64(text), Bytes(bytes));
    }
    for (const char* broken : {"Zg=", "Zg", "Z", "Zm 9", "=Zg=", "Zg==Zg==", "Zg=a", "Zm9v\n"}) {
        EXPECT_THROW(FromBase64(broken), FormatError) << broken;
    }
}

TEST(Base64, WorksPieceByPiece) {
    std::string text;
    Base64Encoder encoder;
    for (const char* piece : {"f", "oob", "", "ar!"}) encoder.Add(Bytes(piece), text);
    encoder.Finish(text);
    EXPECT_EQ(text, ToBase64(Bytes("foobar!")));

    std::vector<uint8_t> bytes;
    Base64Decoder decoder;
    for (const char letter : text) decoder.Add({&letter, 1}, bytes);
    decoder.Finish();
    EXPECT_EQ(bytes, Bytes("foobar!"));
}

TEST(Digest, MatchesPublishedValues) {
    EXPECT_EQ(ToHex(Md5("abc")), "900150983cd24fb0d6963f7d28e17f72");
    EXPECT_EQ(ToHex(Sha1("abc")), "a9993e364706816aba3e25717850c26c9cd0d89d");
    EXPECT_EQ(ToHex(HmacSha256("Jefe", "what do ya want for nothing?")),
              "5bdcc146bf60754e6a042426089575c75a003f089d2739839dec58b964ec3843");

    const std::string identifier = RandomIdentifier();
    const TextPattern form("^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$");
    EXPECT_TRUE(form.FirstIn(identifier)) << identifier;
    EXPECT_NE(identifier, RandomIdentifier());
}

TEST(TextPattern, FindsTheFirstMatchWithItsGroups) {
    const auto version = TextPattern("v(\\d+)(-beta)?\\.(\\d+)").FirstIn("Käse v12.5 and v13.0");
    ASSERT_TRUE(version);
    EXPECT_EQ(version->start, 6u);
    EXPECT_EQ(version->groups, (std::vector<std::string>{"v12.5", "12", "", "5"}));
    EXPECT_EQ(TextPattern("(?<=id=).*?(?=&|$)").FirstIn("game://open?id=7&x=1")->Text(), "7");
    EXPECT_FALSE(TextPattern("x").FirstIn(""));
    EXPECT_THROW(TextPattern("(open"), ArgumentError);
}

TEST(Csv, KeepsCellsWithCommasQuotesAndLines) {
    const std::vector<CsvRow> rows = {{"name", "a,b", ""}, {"says \"hi\"", "two\nlines", "50%"}, {""}, {"end"}};
    EXPECT_EQ(ParseCsv("name,\"a,b\",\n\"says \"\"hi\"\"\",\"two\nlines\",50%\n\"\"\nend\n"), rows);
    EXPECT_EQ(ParseCsv("\xEF\xBB\xBF"
                       "a,,b\r\n\r\nc,"),
              (std::vector<CsvRow>{{"a", "", "b"}, {"c", ""}}));
}

TEST(Bson, KeepsADescribedObject) {
    struct Save {
        static void Describe(Describer<Save>& type) { ENGINE_FIELDS(Save, level, since, colours); }
        int level = 0;
        DateTime since;
        std::vector<Colour> colours;
    };
    const Save save{-7, DateTime::FromUnixSeconds(1700000000), {{0.1f, 0, 1, 1}}};
    const std::vector<uint8_t> bytes = ToBson(save);
    const auto back = FromBson<Save>(bytes);
    EXPECT_EQ(back.level, -7);
    EXPECT_EQ(back.since, save.since);
    EXPECT_EQ(back.since.GetKind(), DateTime::Kind::Universal);
    EXPECT_EQ(back.colours, save.colours);
    EXPECT_THROW(FromBson<Save>(std::span(bytes).first(bytes.size() - 3)), FormatError);
}

TEST(TimeParts, AreNegativeTogether) {
    using namespace std::chrono_literals;
    const TimeParts parts(-(std::chrono::days(1) + 2h + 3min + 4s));
    EXPECT_EQ(std::tuple(parts.days, parts.hours, parts.minutes, parts.seconds), std::tuple(-1, -2, -3, -4));
}
