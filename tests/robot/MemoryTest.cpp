#include "TestFolder.h"
#include "robot/Robot.h"

#include <gtest/gtest.h>

using namespace Tambrel;

// Levels of all kinds after each other, drawn and heard as on a phone: what one needed has to make room for the next.
TEST(MemoryTest, TheContentOfEveryLevelTakesLessThan40Megabytes) {
    constexpr size_t most = 40'000'000;
    const TestFolder pictures;
    Robot robot(
        {.order = "a1s,b1,c1,d3,e1,f1,c2", .pictures = pictures, .watchesMemory = true, .width = 270, .height = 480});
    for (const char* kind : {"default", "bonus", "boss", "minigun", "mortar", "shot curves", "another boss"}) {
        ASSERT_TRUE(robot.PlayLevels(1)) << kind;
        ASSERT_LT(robot.MostMemory().bytes, most) << kind << ": " << robot.MostMemory().ToText();
        ASSERT_GT(robot.MostMemory().bytes, most / 10) << "hardly anything was measured";
    }
}

TEST(MemoryTest, ALeakIsToldFromWhatComesAndGoes) {
    const struct {
        const char* name;
        size_t (*extraBytes)(size_t level);
        bool keepsGrowing;
    } runs[] = {
        {"the first levels bring new things", [](size_t level) { return std::min<size_t>(level, 150) * 100'000; },
         false},
        {"a few late levels are large", [](size_t level) { return level % 7 ? 0 : level * 30'000; }, false},
        {"each leaves a little behind", [](size_t level) { return level % 7 * 1'000'000 + level * 5000; }, true},
    };
    for (const auto& run : runs) {
        HeapWatch heap;
        for (size_t level = 0; level < 1000; ++level) heap.Note(90'000'000 + run.extraBytes(level));
        EXPECT_EQ(heap.KeepsGrowing(), run.keepsGrowing) << run.name << ": " << heap.ToText();
    }
}
