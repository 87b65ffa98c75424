#include "engine/input/Input.h"
#include "engine/json/JsonText.h"
#include "engine/loop/Runtime.h"
#include "framework/diagnostics/Assert.h"
#include "framework/diagnostics/CustomGUI.h"

#include <gtest/gtest.h>

using namespace Engine;
using namespace Tambrel;

TEST(DebugToolsTest, AssertionsSayWhatTheyExpected) {
    const int five = 5;
    const std::pair<std::function<void()>, const char*> cases[] = {
        {[] { Assert::IsTrue(true); }, ""},
        {[] { Assert::IsTrue(false, "No cannon."); }, "No cannon."},
        {[&] { Assert::IsNull(&five); }, "Assertion exception.\nExpected: 'null'\nBut was: '5'"},
        {[] { Assert::IsNotNull(Ref<SceneObject>()); }, "Assertion exception.\nExpected: 'not null'\nBut was: 'null'"},
        {[] { Assert::Throw(); }, "Assertion exception was thrown explicitly."},
        {[] { Assert::AreEquals(1, 2); }, "Assertion exception.\nExpected: '2'\nBut was: '1'"},
    };
    for (const auto& [check, text] : cases) {
        std::string raised;
        try {
            check();
        } catch (const AssertionException& error) {
            raised = error.what();
            EXPECT_TRUE(error.StackTrace().ends_with("\n"));
        }
        EXPECT_EQ(raised, BuildInfo::IsDebugBuild ? text : "");
    }
}

TEST(DebugToolsTest, GesturesSwitchTheOverlay) {
    Runtime runtime;
    const Ref<CustomGUI> gui = &SceneObject::Create("Gui").Add<CustomGUI>();
    FillFromJsonText(*gui, R"({"clicksRectMaxRelativePosition": [0.1, 0.1], "shouldStopTouches": true})");
    runtime.Step();
    ASSERT_EQ(gui != nullptr, BuildInfo::IsDebugBuild);
    if (!gui) return;

    int shownFrames = 0;
    const Subscription drawing = CustomGUI::OnDebugGUI().Subscribe([&] { ++shownFrames; });
    const auto isOnAfterClicks = [&](int clicks, Vector2 place, float secondsApart) {
        for (int i = 0; i < clicks; ++i) {
            runtime.StepFor(secondsApart);
            shownFrames = 0;
            Input::Inject(Input::mouse, TouchPhase::Began, place);
            Input::Inject(Input::mouse, TouchPhase::Ended, place);
            runtime.Step();
        }
        return shownFrames > 0;
    };
    EXPECT_FALSE(isOnAfterClicks(5, {500, 500}, 0.1f));
    EXPECT_FALSE(isOnAfterClicks(5, {10, 10}, 1));
    runtime.StepFor(3);
    EXPECT_TRUE(isOnAfterClicks(5, {10, 10}, 0.1f));
    EXPECT_TRUE(isOnAfterClicks(1, {10, 10}, 0.1f));
    EXPECT_FALSE(Input::WasPointerPressed());

    Input::InjectKey(Key::RightMouseButton, true);
    EXPECT_FALSE(isOnAfterClicks(1, {500, 500}, 0.1f));
    EXPECT_TRUE(Input::WasPointerPressed());
}
