#include "robot/Robot.h"

#include <gtest/gtest.h>

using namespace Tambrel;

// Levels of all kinds after each other, drawn and heard as on a phone: what one needed has to make room for the next.
TEST(MemoryTest, TheContentOfEveryLevelTakesLessThan40Megabytes) {
    constexpr size_t most = 40'000'000;
    Robot robot({.order = "a1s,b1,c1,d3,e1,f1,c2",
                 .pictures = testing::TempDir(),
                 .watchesMemory = true,
                 .width = 270,
                 .height = 480});
    for (const char* kind : {"default", "bonus", "boss", "minigun", "mortar", "shot curves", "another boss"}) {
        ASSERT_TRUE(robot.PlayLevels(1)) << kind;
        ASSERT_LT(robot.MostMemory().bytes, most) << kind << ": " << robot.MostMemory().ToText();
        ASSERT_GT(robot.MostMemory().bytes, most / 10) << "hardly anything was measured";
    }
}
