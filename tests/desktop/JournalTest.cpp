#include "desktop/analytics/Journal.h"

#include "TestFolder.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/json/Json.h"
#include "engine/loop/Runtime.h"
#include "engine/storage/Files.h"

#include <gtest/gtest.h>

using namespace Engine;

TEST(Journal, StaysUnderItsSizeAndKeepsTheLatestLinesWhole) {
    const TestFolder folder;
    Runtime runtime({.dataFolder = folder});
    const std::string file = folder / "analytics/events.jsonl";
    for (int n = 0; n < 200;) {
        Desktop::Journal journal("events.jsonl", 2000);  // a new run knows what the last one has left
        for (const int end = n + 20; n < end; ++n) {
            journal.Append("event", {{"n", n}});
            ASSERT_LT(std::filesystem::file_size(file), 2000u);
        }
    }
    const std::vector<std::string> lines = Split(Trim(Files::ReadText(file)), '\n');
    ASSERT_GT(lines.size(), 10u);
    int expected = 200 - static_cast<int>(lines.size());
    for (const std::string& line : lines) EXPECT_EQ(ParseJson(line)["n"], expected++);
}

TEST(Journal, ALineThatWasCutShortSpoilsNoOther) {
    const TestFolder folder;
    folder.Write("analytics/events.jsonl", "{\"ti");
    Runtime runtime({.dataFolder = folder});
    Desktop::Journal("events.jsonl").Append("event", {{"n", 1}});
    EXPECT_EQ(ParseJson(Split(Files::ReadText(folder / "analytics/events.jsonl"), '\n').at(1))["n"], 1);
}
