#include "engine/core/Errors.h"
#include "robot/RobotScript.h"

#include <gmock/gmock.h>

using namespace Tambrel;

TEST(RobotScript, ReadsStepsAndNamesBrokenLines) {
    const auto steps = ReadRobotScript(
        "# play\npress 540 900  # here\n\nmove 800 900 in 0.5\n"
        "wait for GrindFinished\ntap \"Tap to play\"\npicture hit after CannonShot 0.5\n");
    ASSERT_EQ(steps.size(), 5u);
    EXPECT_EQ(steps[0].target.point, Engine::Vector2(540, 900));
    EXPECT_FLOAT_EQ(steps[1].seconds, 0.5f);
    EXPECT_EQ(steps[2].text, "GrindFinished");
    EXPECT_FLOAT_EQ(steps[2].seconds, 30);
    EXPECT_EQ(steps[3].target.name, "Tap to play");
    EXPECT_EQ(steps[3].line, 6);
    EXPECT_EQ(steps[4].event, "CannonShot");

    for (const char* broken : {"jump", "press", "press 5", "wait long", "release now", "picture"}) {
        EXPECT_THAT([&] { ReadRobotScript(std::string("wait 1\n") + broken); },
                    testing::ThrowsMessage<Engine::FormatError>(testing::HasSubstr("line 2")))
            << broken;
    }
}
