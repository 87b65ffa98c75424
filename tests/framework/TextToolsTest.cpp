#include "TestFolder.h"
#include "engine/loop/Runtime.h"
#include "framework/contracts/Privacy.h"
#include "framework/extensions/BaseExtension.h"
#include "framework/extensions/StringExtension.h"
#include "framework/extensions/TimeSpanExtension.h"
#include "framework/maths/Vector2i.h"
#include "framework/utilities/DeepLinkParser.h"
#include "framework/utilities/HashUtilities.h"
#include "framework/utilities/PathUtils.h"

#include <gtest/gtest.h>

// Contracts that nobody fulfils yet: at least they are compiled.
#include "framework/contracts/Localization.h"
#include "framework/utilities/Constants.h"

using namespace Engine;
using namespace Tambrel;

namespace {

struct TextRule {
    std::function<std::string(const char*)> apply;
    std::vector<std::pair<const char*, const char*>> cases;
};

void ExpectTextRules(const std::vector<TextRule>& rules) {
    for (const TextRule& rule : rules) {
        for (const auto& [text, result] : rule.cases) EXPECT_EQ(rule.apply(text), result) << text;
    }
}

}  // namespace

TEST(TextToolsTest, RewritesTexts) {
    using namespace StringExtension;
    ExpectTextRules({
        {GetShortNumberForm, {{"1050", "1k"}, {"-1999", "-1.9k"}, {"123456", "123k"}, {"12345678", "12.3M"}}},
        {GetShortNumberForm, {{"1234567890", "1234M"}, {"Score 12345 of 999", "Score 12.3k of 999"}}},
        {PascalToSnakeCase, {{"HelloWorld", "hello_world"}, {"ABC", "a_b_c"}, {"already_snake", "already_snake"}}},
        {RemoveCharsControl, {{"é\t\r\n", "é\n"}}},
        {RemoveCharsNewline, {{"a\nb\r", "ab\r"}}},
        {RemoveCharsWhiteSpace, {{"a b\tc", "ab\tc"}}},
        {[](auto text) { return ReplaceLastOccurrence(text, ", ", " and "); }, {{"a, b, c", "a, b and c"}, {"a", "a"}}},
        {[](auto text) { return Vector2i(text).ToString(); }, {{"  7   -2 ", "7  -2"}, {"7", "0  0"}, {"x 3", "0  3"}}},
        {[](auto text) { return std::to_string(ParseUShort(text, 1)); },
         {{" 65535 ", "65535"}, {"65536", "1"}, {"", "1"}}},
        {[](auto text) { return std::to_string(ParseInt(text, 1)); }, {{"-7", "-7"}, {"", "1"}, {"7x", "1"}}},
        {[](auto text) { return ParseFloat(text, 1) == -0.5f ? "yes" : "no"; }, {{"-0.5", "yes"}, {"half", "no"}}},
        {[](auto text) {
             const auto isA = [](char letter) { return letter == 'a'; };
             return std::to_string(IndexOf(text, isA)) + std::to_string(LastIndexOf(text, isA));
         },
         {{"banana", "15"}, {"x", "-1-1"}}},
    });
}

TEST(TextToolsTest, ShowsTimers) {
    using namespace TimeSpanExtension;
    using namespace std::chrono_literals;
    const auto allForms = [](TimeSpan span) {
        return ToHHMMSS(span) + " " + ToHHMM(span) + " " + ToMMSS(span) + " " + ToTimerString(span) + " " +
               ToShortTimeString(span);
    };
    EXPECT_EQ(allForms(26h + 3min + 4s), "02:03:04 02:03 03:04 123:04 26:03:04");
    EXPECT_EQ(allForms(-90s), "00:00:00 00:00 00:00 -01:-30 0:-01:-30");
}

TEST(TextToolsTest, OrdersVersionsPartByPart) {
    const char* const rising[] = {"1", "1.0", "1.0.0", "1.01", "1.1", "1.2", "1.10", "1.99", "2.0"};
    for (size_t i = 1; i < std::size(rising); ++i) {
        EXPECT_LT(ExtendedVersion(rising[i - 1]), ExtendedVersion(rising[i])) << rising[i];
    }
    EXPECT_EQ(std::hash<ExtendedVersion>()(ExtendedVersion("1.2")), ExtendedVersion("1.2").GetHashCode());
    const auto problem = [](const char* text) -> std::string {
        try {
            return ExtendedVersion(text).Clone().ToText();
        } catch (const ArgumentError& error) {
            return error.what();
        }
    };
    ExpectTextRules({{problem,
                      {{"1.01", "1.1"},
                       {" ", "Empty version string is not allowed!"},
                       {"1.", "Can't parse version !"},
                       {"1.99999999999", "Can't parse version 99999999999!"},
                       {"1.-2", "Negative version numbers like -2 are not allowed!"}}}});
    EXPECT_THROW(BaseExtension::ToVersion("14"), FormatError);
}

TEST(TextToolsTest, HashesWithTheSaltBehind) {
    EXPECT_EQ(HashUtilities::Sha1Hash("a", "bc"), "a9993e364706816aba3e25717850c26c9cd0d89d");
    const std::vector<uint8_t> bytes{'a', 'b', 'c'};
    EXPECT_EQ(HashUtilities::Sha1Hash(bytes), HashUtilities::Sha1Hash("a", "bc"));
    EXPECT_EQ(HashUtilities::Md5Hash(bytes), "900150983cd24fb0d6963f7d28e17f72");
    EXPECT_EQ(HashUtilities::Md5Hash("a", "bc"), HashUtilities::Md5Hash(bytes));
    EXPECT_EQ(HashUtilities::SHA256HMAC("what do ya want for nothing?", "Jefe"),
              "W9zBRr9gdU5qBCQmCJV1x1oAPwidJzmDnexYuWTsOEM=");
}

TEST(TextToolsTest, CutsAndFindsPaths) {
    using namespace PathUtils;
    const TestFolder content;
    for (const char* file : {"Toys/Sounds/hit.ogg", "Ui/Sounds/click.ogg", "MoreUi/Sounds/clack.ogg"})
        content.Write(file, "");
    const Runtime runtime({.contentFolder = content});
    const auto finder = [&](PathPatternType type) {
        return [&, type](const char* pattern) {
            return FindPathByPattern(pattern, type).erase(0, std::string(content).size());
        };
    };
    ExpectTextRules({
        {RemoveLastPathComponent, {{"a/b/c", "a/b"}, {"a/b/", "a"}, {"/a", ""}, {"a", ""}}},
        {RemovePathExtension, {{"dir/file.txt", "dir/file"}, {"file", ""}}},
        {AppendWwwFilePrefix, {{"/a", "file:///a"}, {"jar:file:///a", "jar:file:///a"}}},
        {ShellString, {{"a b", "\"a b\""}}},
        {ValidatePathSeparators, {{"\\a//b\\c/", "a/b/c"}}},
        {finder(PathPatternType::File), {{"Ui\\Sounds/*.ogg", "/Ui/Sounds/click.ogg"}, {"Sounds", ""}, {"/", ""}}},
        {finder(PathPatternType::Directory), {{"/Toys/Sounds/", "/Toys/Sounds"}}},
    });
    const std::string assets = content / "StreamingAssets/";
    EXPECT_EQ(GetStreamingAssetsCsv("x") + GetStreamingAssetsPng("x") + GetStreamingAssetsCaf("x"),
              assets + "x.csv" + assets + "x.png" + assets + "x.caf");
}

TEST(TextToolsTest, EachConsentPopupHasItsTexts) {
    struct Texts : PrivacyPopupContentTexts {
        Event<>& OnSystemPopupsContentTextsChanged() override { return changed; }
        const PopupContentTexts& FirstSystemPopupContentTexts() const override { return first; }
        const PopupContentTexts& SecondSystemPopupContentTexts() const override { return second; }
        Event<> changed;
        PopupContentTexts first, second;
    } texts;
    texts.first.WithHeader("1").WithMessage("2").WithFirstButtonText("3").WithSecondButtonText("4");
    texts.second.UpdateAll("5", "6", "7", "8");
    std::string all;
    for (const SystemPopupType type : {SystemPopupType::First, SystemPopupType::Second}) {
        const PopupContentTexts& of = *texts.OfType(type);
        all += of.Header + of.Message + of.FirstButtonText + of.SecondButtonText;
    }
    EXPECT_EQ(all, "12345678");
    EXPECT_EQ(texts.OfType(SystemPopupType::None), nullptr);
    EXPECT_THROW(texts.OfType(SystemPopupType(9)), ArgumentOutOfRange);
}

TEST(TextToolsTest, TakesDeepLinksApart) {
    using namespace DeepLinkParser;
    const char* link = "game://open/shop//skins?axb=1&broken&a.b=2&ids[=3&&a.b=4";
    EXPECT_EQ(GetFullPath(link), "shop//skins");
    EXPECT_EQ(GetSplittedPath(link), (std::vector<std::string>{"shop", "", "skins"}));
    EXPECT_EQ(GetAllParameters(link),
              (Dictionary<std::string, std::string>{{"axb", "1"}, {"a.b", "2"}, {"ids[", "3"}}));
    ExpectTextRules(
        {{[&](auto name) { return GetParameterValue(link, name); }, {{"a.b", "2"}, {"ids[", "3"}, {"c", ""}}}});
    EXPECT_TRUE(GetAllParameters("game://open").IsEmpty());
    EXPECT_TRUE(GetSplittedPath("game://open").empty());
}
