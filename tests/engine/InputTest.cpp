#include "engine/input/Input.h"
#include "engine/loop/Runtime.h"
#include "engine/scene/Scene.h"

#include <gtest/gtest.h>

#include <sstream>

using namespace Engine;

namespace {

struct InputTest : testing::Test {
    Runtime runtime;

    std::string StepAndTell() {
        runtime.Step();
        std::ostringstream text;
        for (const Touch& touch : Input::Touches()) {
            text << touch.id << " " << NameOf(touch.phase) << " " << touch.position.x << "; ";
        }
        text << (Input::WasPointerPressed() ? "pressed " : "") << (Input::IsPointerHeld() ? "held " : "")
             << (Input::WasPointerReleased() ? "released" : "");
        return text.str();
    }
};

}  // namespace

TEST_F(InputTest, AFingerIsFollowedFromFrameToFrame) {
    Input::Inject(1, TouchPhase::Began, {10, 0});
    Input::Inject(1, TouchPhase::Moved, {15, 0});
    EXPECT_EQ(StepAndTell(), "1 Began 15; pressed held ");
    EXPECT_EQ(Input::Touches()[0].pressPosition, Vector2(10, 0));
    EXPECT_EQ(StepAndTell(), "1 Stationary 15; held ");
    Input::Inject(1, TouchPhase::Moved, {20, 0});
    Input::Inject(2, TouchPhase::Began, {500, 0});
    EXPECT_EQ(StepAndTell(), "1 Moved 20; 2 Began 500; held ");
    Input::Inject(1, TouchPhase::Ended, {20, 0});
    EXPECT_EQ(StepAndTell(), "1 Ended 20; 2 Stationary 500; released");
    EXPECT_EQ(Input::PointerPosition(), Vector2(20, 0));
    Input::Inject(2, TouchPhase::Cancelled, {500, 0});
    EXPECT_EQ(StepAndTell(), "2 Cancelled 500; ");
    EXPECT_EQ(StepAndTell(), "");
}

TEST_F(InputTest, AWindowThatLosesTheFocusLetsGo) {
    Input::Inject(1, TouchPhase::Began, {10, 0});
    Input::Inject(2, TouchPhase::Began, {500, 0});
    StepAndTell();
    Scene::RunFocus(false);
    EXPECT_EQ(StepAndTell(), "1 Cancelled 10; 2 Cancelled 500; released");
    Input::Inject(1, TouchPhase::Ended, {10, 0});
    EXPECT_EQ(StepAndTell(), "");
}

TEST_F(InputTest, AQuickTapCountsAsPressAndRelease) {
    Input::Inject(1, TouchPhase::Began, {10, 0});
    Input::Inject(1, TouchPhase::Ended, {10, 0});
    EXPECT_EQ(StepAndTell(), "1 Began 10; 1 Ended 10; pressed released");
    EXPECT_EQ(StepAndTell(), "");
}

TEST_F(InputTest, ASecondTapWaitsForWhatTheFirstOneDoes) {
    for (const float place : {10, 500}) {
        Input::Inject(1, TouchPhase::Began, {place, 0});
        Input::Inject(1, TouchPhase::Ended, {place, 0});
    }
    EXPECT_EQ(StepAndTell(), "1 Began 10; 1 Ended 10; pressed released");
    EXPECT_EQ(StepAndTell(), "1 Began 500; 1 Ended 500; pressed released");
    EXPECT_EQ(StepAndTell(), "");
}

TEST_F(InputTest, WithoutMultiTouchASecondFingerIsIgnored) {
    Input::SetMultiTouch(false);
    Input::Inject(1, TouchPhase::Began, {10, 0});
    Input::Inject(2, TouchPhase::Began, {500, 0});
    StepAndTell();
    Input::Inject(1, TouchPhase::Ended, {10, 0});
    Input::Inject(2, TouchPhase::Moved, {600, 0});
    EXPECT_EQ(StepAndTell(), "1 Ended 10; released");
    Input::Inject(2, TouchPhase::Ended, {600, 0});
    Input::Inject(2, TouchPhase::Began, {300, 0});
    EXPECT_EQ(StepAndTell(), "2 Began 300; pressed held ");
}

TEST_F(InputTest, AHeldKeyRepeatsOnlyForTyping) {
    Input::InjectKey(Key::S, true);
    runtime.Step();
    EXPECT_TRUE(Input::WasPressed(Key::S));
    Input::InjectKey(Key::S, true);
    runtime.Step();
    EXPECT_FALSE(Input::WasPressed(Key::S));
    EXPECT_TRUE(Input::IsHeld(Key::S));
    EXPECT_EQ(Input::TypedKeys().size(), 1u);
    Input::InjectKey(Key::S, false);
    runtime.Step();
    EXPECT_FALSE(Input::IsHeld(Key::S));
}
