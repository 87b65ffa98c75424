#include "engine/app/Window.h"

#include "engine/canvas/Canvas.h"
#include "engine/input/Input.h"
#include "engine/loop/Runtime.h"
#include "engine/loop/Time.h"
#include "engine/scene/SceneObject.h"

#include <SDL.h>
#include <gtest/gtest.h>

#include <thread>

using namespace Engine;

namespace {

std::string story;

void Report(SDL_WindowEventID happened) {
    SDL_Event event{.window = {.type = SDL_WINDOWEVENT, .event = static_cast<Uint8>(happened)}};
    SDL_PushEvent(&event);
}

// A phone call: it takes the game to the background, and whoever hangs up comes back and then closes the game.
struct PhoneCall : Component {
    static void Describe(Describer<PhoneCall>& type) { type.Base<Component>(); }
    void OnUpdate() override {
        story += "frame ";
        EXPECT_LT(Time::UnscaledDelta(), 0.1f) << "time in the background is counted apart";
        Report(wasLong ? SDL_WINDOWEVENT_CLOSE : SDL_WINDOWEVENT_MINIMIZED);
    }
    void OnPause(bool isPaused) override {
        story += isPaused ? "away " : "back ";
        if (!isPaused) return std::this_thread::sleep_for(std::chrono::milliseconds(200));  // phones hold the loop up
        wasLong = true;
        hangsUp = std::jthread([] {
            std::this_thread::sleep_for(std::chrono::milliseconds(100));
            Report(SDL_WINDOWEVENT_RESTORED);
        });
    }

    bool wasLong = false;
    std::jthread hangsUp;
};

}  // namespace

TEST(Window, HandsOnWhatThePlayerTouches) {
    Runtime runtime({.width = 400, .height = 800, .canDraw = true});
    SDL_Event finger{.tfinger = {.type = SDL_FINGERDOWN, .fingerId = 7, .x = 0.25f, .y = 0.75f}};
    SDL_Event sameAsMouse{
        .button = {
            .type = SDL_MOUSEBUTTONDOWN, .which = SDL_TOUCH_MOUSEID, .button = SDL_BUTTON_LEFT, .state = SDL_PRESSED}};
    SDL_Event key{.key = {.type = SDL_KEYDOWN, .state = SDL_PRESSED, .keysym = {.scancode = SDL_SCANCODE_F1}}};
    for (SDL_Event* event : {&finger, &sameAsMouse, &key}) SDL_PushEvent(event);
    EXPECT_TRUE(Window::PumpEvents());
    runtime.Step();
    ASSERT_EQ(Input::Touches().size(), 1u);
    EXPECT_EQ(Input::Touches()[0].phase, TouchPhase::Began);
    EXPECT_EQ(Input::PointerPosition(), Vector2(100, 200)) << "from the lower left corner";
    EXPECT_TRUE(Input::WasPressed(Key::F1));

    finger.type = SDL_FINGERMOTION;
    finger.tfinger.x = 0.5f;
    SDL_PushEvent(&finger);
    finger.type = SDL_FINGERUP;
    SDL_PushEvent(&finger);
    Window::PumpEvents();
    runtime.Step();
    EXPECT_EQ(Input::PointerPosition(), Vector2(200, 200));
    EXPECT_TRUE(Input::WasPointerReleased());

    for (const bool isDown : {true, false}) {
        SDL_Event mouse = sameAsMouse;
        mouse.type = isDown ? SDL_MOUSEBUTTONDOWN : SDL_MOUSEBUTTONUP;
        mouse.button.which = 0;
        mouse.button.state = isDown ? SDL_PRESSED : SDL_RELEASED;
        SDL_PushEvent(&mouse);
        Window::PumpEvents();
        runtime.Step();
        EXPECT_EQ(Input::IsPointerHeld(), isDown) << "the mouse is a finger, too";
    }
}

TEST(Window, ScreensSurviveAWindowOfOnePixel) {
    Runtime runtime({.canDraw = true});
    SceneObject& screen = RectTransform::Create("Screen");
    const auto& canvas = screen.Add<Canvas>();
    screen.Add<CanvasScaler>();
    for (const int height : {1, 860}) {
        SDL_SetWindowSize(SDL_GL_GetCurrentWindow(), 500, height);
        Window::PumpEvents();
        runtime.Step();
    }
    EXPECT_NEAR(RectTransform::Of(canvas).Size().y, 1080 * 860 / 500.0f, 0.1f);
}

TEST(Window, InTheBackgroundTheGameStandsStill) {
    Runtime runtime({.canDraw = true});
    SceneObject::Create("Phone").Add<PhoneCall>();
    runtime.Run();
    EXPECT_EQ(story, "frame away back frame ");
}
