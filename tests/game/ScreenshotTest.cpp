#include "game/Screenshot.h"

#include "engine/drawing/Picture.h"
#include "engine/input/Input.h"
#include "engine/loop/Runtime.h"
#include "engine/scene/SceneObject.h"
#include "engine/storage/Files.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

TEST(Screenshot, EachPressOfBothKeysTakesOne) {
    Runtime runtime({.width = 90, .height = 160, .canDraw = true});
    SceneObject::Create("Keys").Add<Screenshot>();
    Input::InjectKey(Key::S, true);
    for (int press = 0; press < 2; ++press) {
        for (const bool isDown : {true, false}) {
            Input::InjectKey(Key::C, isDown);
            runtime.StepFor(0.2f);
        }
    }
    const std::string start = Files::PersistentFolder() + "/Screenshot_90x160_";
    for (const char* number : {"0", "1"}) {
        ASSERT_TRUE(Files::Exists(start + number + ".png"));
        EXPECT_EQ(Picture::FromFile(start + number + ".png")->Width(), 90);
    }
    EXPECT_FALSE(Files::Exists(start + "2.png"));
}
